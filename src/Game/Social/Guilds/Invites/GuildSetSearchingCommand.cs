using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Lets players apply to the guild, or ends that, as a part of a batch.</summary>
public sealed class GuildSetSearchingCommand(string guildId, bool searching) : AbstractCommand
{
    public override string CommandName => "setSearching";

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("guild_id", guildId);
        data.Add("searching", searching);
    }
}
