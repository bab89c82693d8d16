namespace Halvorn.Gallery.Kit;

/// <summary>Bars, numbers and how to choose one.</summary>
public sealed class AmountsPage() : KitPage("Amounts");
