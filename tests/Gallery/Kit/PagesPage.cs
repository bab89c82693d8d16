namespace Halvorn.Gallery.Kit;

/// <summary>Lists that are turned upward, and by one thing at a time.</summary>
public sealed class PagesPage() : KitPage("Pages");
