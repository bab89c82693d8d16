namespace Halvorn.Fennic.Motion.Navigation;

/// <summary>The link from a node to one neighbour.</summary>
public struct Transition(NavNode? target, float cost)
{
    /// <summary>The cost of a link that cannot be crossed.</summary>
    public const float Disabled = -1;

    /// <summary>None at the border of the grid; a link that was cut keeps it.</summary>
    public NavNode? Target = target;

    public float Cost = cost;

    /// <summary>Comes on top for a while, as where a body stands.</summary>
    public float DynamicCost;

    public readonly bool Enabled => Cost >= 0;
}
