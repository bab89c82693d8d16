namespace Halvorn.Gallery.Kit;

/// <summary>What turns, glitters, or comes and goes.</summary>
public sealed class EffectsPage() : KitPage("Effects");
