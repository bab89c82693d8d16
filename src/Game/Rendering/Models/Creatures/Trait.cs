using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>Something that only some animals have, such as horns: what tells a species from its relatives.</summary>
public abstract record Trait
{
    public abstract void Add(ClayModel model, Anatomy at);
}
