using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest of the player's has another name, place or gift.</summary>
public sealed class NPCChangedMessage(object sender, NPCDataProvider dataProvider) : MessageBase(sender)
{
    public NPCDataProvider DataProvider => dataProvider;
}
