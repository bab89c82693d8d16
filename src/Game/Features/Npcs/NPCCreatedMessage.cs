using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest has joined those of the player.</summary>
public sealed class NPCCreatedMessage(object sender, NPCDataProvider dataProvider) : MessageBase(sender)
{
    public NPCDataProvider DataProvider => dataProvider;
}
