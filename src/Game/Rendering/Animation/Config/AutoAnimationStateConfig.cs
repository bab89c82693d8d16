namespace Halvorn.Fennic.Rendering.Animation.Config;

/// <summary>What a figure does in a state.</summary>
public sealed class AutoAnimationStateConfig
{
    public string Name { get; set; } = "";
    public List<AutoAnimationAnimConfig> Animations { get; set; } = [];
}
