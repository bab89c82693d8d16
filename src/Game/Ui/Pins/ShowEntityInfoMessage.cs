using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>A text is to stand over something in the park.</summary>
public sealed class ShowEntityInfoMessage(object sender, GameEntity entity, string infoText) : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public string InfoText => infoText;
}
