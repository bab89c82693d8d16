namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>One wish for more of something, which one visitor at a time can have.</summary>
public interface IVisitorDesire
{
    VOVisitorDesireTemplate Template { get; }

    /// <summary>None while it waits for somebody.</summary>
    VisitorData? Visitor { get; }

    /// <summary>It has been met.</summary>
    bool Disposing { get; }
}
