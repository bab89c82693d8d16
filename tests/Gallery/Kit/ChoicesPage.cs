namespace Halvorn.Gallery.Kit;

/// <summary>Filters and tabs.</summary>
public sealed class ChoicesPage() : KitPage("Choices");
