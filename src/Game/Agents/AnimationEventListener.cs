namespace Halvorn.Fennic.Agents;

/// <summary>Hears of something that happens in an animation of an entity.</summary>
public delegate void AnimationEventListener(IReadOnlyDictionary<string, string> data);
