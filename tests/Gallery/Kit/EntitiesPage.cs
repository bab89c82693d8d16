namespace Halvorn.Gallery.Kit;

/// <summary>Animals and people that live in a window.</summary>
public sealed class EntitiesPage() : KitPage("Entities");
