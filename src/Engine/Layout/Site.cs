namespace Halvorn.Engine.Layout;

/// <summary>What is known while one instance of a file is being built.</summary>
internal sealed class Site(Wording wording)
{
    public Wording Wording => wording;

    /// <summary>What the file gave a name.</summary>
    public Dictionary<string, object> Named { get; } = [];

    /// <summary>Done once everything stands and before anything comes to life.</summary>
    public List<Action> Last { get; } = [];
}
