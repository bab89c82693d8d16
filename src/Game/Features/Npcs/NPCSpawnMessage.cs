using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest who is nowhere to be seen is to walk about again.</summary>
public sealed class NPCSpawnMessage(object sender, NPCData data) : MessageBase(sender)
{
    public NPCData Data => data;
}
