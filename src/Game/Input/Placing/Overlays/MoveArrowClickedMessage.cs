using System.Numerics;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>The player wants what he is placing to go one step.</summary>
public sealed class MoveArrowClickedMessage(object sender, Vector2 direction) : MessageBase(sender)
{
    /// <summary>In cells.</summary>
    public Vector2 Direction => direction;
}
