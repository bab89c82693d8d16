namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>What a figure does while its entity is like this.</summary>
public sealed class StateAnimationBinding
{
    /// <summary>A flag of the entity.</summary>
    public string VisualState { get; set; } = "";

    /// <summary>A state of the figure.</summary>
    public string AnimationState { get; set; } = "";
}
