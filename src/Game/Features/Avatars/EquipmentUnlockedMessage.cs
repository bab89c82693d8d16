using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>The player has bought something to wear.</summary>
public sealed class EquipmentUnlockedMessage(object sender, IEquipmentTemplate equipment) : MessageBase(sender)
{
    public IEquipmentTemplate Equipment => equipment;
}
