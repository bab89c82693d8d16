using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest has left those of the player.</summary>
public sealed class NPCRemovedMessage(object sender, NPCDataProvider dataProvider) : MessageBase(sender)
{
    public NPCDataProvider DataProvider => dataProvider;
}
