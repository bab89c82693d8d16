using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The text over something in the park is to go, see <see cref="ShowEntityInfoMessage"/>.</summary>
public sealed class HideEntityInfoMessage(object sender, GameEntity entity) : MessageBase(sender)
{
    public GameEntity Entity => entity;
}
