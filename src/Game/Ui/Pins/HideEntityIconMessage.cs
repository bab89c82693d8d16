using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The icon over something in the park is to go, see <see cref="ShowEntityIconMessage"/>.</summary>
public sealed class HideEntityIconMessage(object sender, GameEntity entity) : MessageBase(sender)
{
    public GameEntity Entity => entity;
}
