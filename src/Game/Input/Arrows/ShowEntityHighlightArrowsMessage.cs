using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Arrows;

/// <summary>Arrows are to point at what the player can choose, in place of those that are there.</summary>
/// <param name="good">These take it.</param>
/// <param name="medium">These would if they had room.</param>
/// <param name="bad">These never do.</param>
/// <param name="offset">Of the arrows from their entities, in canvas units.</param>
/// <param name="movingEntities">They walk about, and the arrows have to follow.</param>
public sealed class ShowEntityHighlightArrowsMessage(
    object sender, IEnumerable<GameEntity>? good, IEnumerable<GameEntity>? medium, IEnumerable<GameEntity>? bad, Vector3 offset,
    bool movingEntities) : MessageBase(sender)
{
    public ShowEntityHighlightArrowsMessage(
        object sender, IEnumerable<GameEntity>? good, IEnumerable<GameEntity>? medium, IEnumerable<GameEntity>? bad, bool movingEntities)
        : this(sender, good, medium, bad, Vector3.Zero, movingEntities) { }

    /// <summary>All arrows are to go.</summary>
    public ShowEntityHighlightArrowsMessage(object sender) : this(sender, [], [], [], false) { }

    public IEnumerable<GameEntity>? GoodEntities => good;
    public IEnumerable<GameEntity>? MedEntities => medium;
    public IEnumerable<GameEntity>? BadEntities => bad;
    public Vector3 Offset => offset;
    public bool MovingEntities => movingEntities;
}
