namespace Halvorn.Gallery.Kit;

/// <summary>Lists of every kind, two of them with 2,000 things.</summary>
public sealed class ListsPage() : KitPage("Lists");
