/*
 * Holds one wish of the pool: VisitorDesireManager sets its visitor, DesirePool marks it as met.
 */
namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <inheritdoc/>
public sealed class VOVisitorDesire(VOVisitorDesireTemplate template) : IVisitorDesire
{
    public VOVisitorDesireTemplate Template => template;
    public VisitorData? Visitor { get; set; }
    public bool Disposing { get; set; }
}
