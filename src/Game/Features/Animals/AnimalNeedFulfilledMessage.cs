/*
 * Tells subscribers of the message bus which need was met for which animal; the position is a copy
 * from that moment, the animal a live provider.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>One need of one animal has been met.</summary>
public sealed class AnimalNeedFulfilledMessage(object sender, Vector3 worldPosition, AnimalDataProvider animal, NeedType needType)
    : MessageBase(sender)
{
    public Vector3 WorldPosition => worldPosition;
    public AnimalDataProvider Animal => animal;
    public NeedType NeedType => needType;
}
