namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>The same for several families of flags, told apart by how they begin.</summary>
public sealed class VisualStatePrefixedComponent : VisualStateComponent
{
    public string Prefix { get; set; } = "";

    protected override void OnCreate()
    {
        RequiredStateFlags = Array.ConvertAll(RequiredStateFlags, flag => Prefix + flag);
        ForbiddenStateFlags = Array.ConvertAll(ForbiddenStateFlags, flag => Prefix + flag);
    }
}
