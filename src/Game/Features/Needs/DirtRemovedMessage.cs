using System.Numerics;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The player has wiped a spot of dirt away.</summary>
public sealed class DirtRemovedMessage(object sender, Vector3 worldPosition) : MessageBase(sender)
{
    public Vector3 WorldPosition => worldPosition;
}
