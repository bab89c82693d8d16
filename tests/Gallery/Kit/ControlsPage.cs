namespace Halvorn.Gallery.Kit;

/// <summary>Buttons that tell how far things are, locks, and tabs that show their own pages.</summary>
public sealed class ControlsPage() : KitPage("Controls");
