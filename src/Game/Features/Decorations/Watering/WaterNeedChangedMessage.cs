using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>A plant has become thirsty, or has been watered.</summary>
public sealed class WaterNeedChangedMessage(object sender, bool needActive, DecorationDataProvider decoration) : MessageBase(sender)
{
    public bool NeedActive => needActive;
    public DecorationDataProvider Decoration => decoration;
}
