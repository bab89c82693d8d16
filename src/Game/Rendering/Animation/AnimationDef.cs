namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Where a clip is kept.</summary>
/// <param name="Name">Whose it is and what it is called: "toy_play".</param>
/// <param name="Bundle">The resource that has it.</param>
public sealed record AnimationDef(string Name, string Bundle);
