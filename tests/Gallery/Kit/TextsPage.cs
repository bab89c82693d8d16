namespace Halvorn.Gallery.Kit;

/// <summary>Texts that run, type themselves or say only how they begin.</summary>
public sealed class TextsPage() : KitPage("Texts");
