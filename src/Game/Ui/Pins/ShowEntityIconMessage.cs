using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>An icon is to stand over something in the park, on a picture of its own.</summary>
public sealed class ShowEntityIconMessage(object sender, GameEntity entity, string icon, string baseImage) : MessageBase(sender)
{
    public GameEntity Entity => entity;
    public string Icon => icon;
    public string BaseImage => baseImage;
}
