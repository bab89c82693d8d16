using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>Something that only some animals have, such as horns: what tells a species from its relatives.</summary>
public abstract record Trait
{
    /// <summary>Babies don't have it yet.</summary>
    public bool Grown { get; init; }

    /// <summary>Only grown males have it.</summary>
    public bool Males { get; init; }

    public abstract void Add(ClayModel model, Anatomy at);
}
