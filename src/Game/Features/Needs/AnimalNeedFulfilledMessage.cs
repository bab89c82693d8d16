/*
 * Tells listeners which animal was helped, with which need and where. Without a given position,
 * the middle of the animal's centre cell is read once, when the message is made, so it doesn't
 * follow the animal.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>An animal has got what it needed.</summary>
public sealed class AnimalNeedFulfilledMessage(object sender, Vector3 worldPosition, AnimalDataProvider animal, NeedType needType)
    : MessageBase(sender)
{
    /// <summary>Where the animal stands.</summary>
    public AnimalNeedFulfilledMessage(object sender, AnimalDataProvider animal, NeedType needType)
        : this(sender, animal.Owner.Spatial.CenterCell.CenterWorldPos(), animal, needType) { }

    public Vector3 WorldPosition => worldPosition;
    public AnimalDataProvider Animal => animal;
    public NeedType NeedType => needType;
}
