using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Emblems;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>A lead designs the emblem of his guild, and it stands in his park.</summary>
public sealed class EmblemTests : PlayTest
{
    [Fact]
    public void Lead_designs_the_emblem_that_stands_in_his_park()
    {
        game.Start(player => player.Level(20).Place("deco_emblem_column", 30, 32).InGuild(GuildMemberRole.CoLead, "guild_big_ears"));
        game.Until(() => Emblems.Emblem is not null, "the emblem is there");
        game.Run(2);
        game.LookAt(30, 32);
        game.Player.Turn(new(640, 360), 4);
        game.Run(2);
        game.Picture("emblem-park");
        Emblems.ShowWindow();
        game.Run(1);
        game.Picture("emblem-editor");
    }

    private IGuildEmblemManager Emblems => game.Service<IGuildManager>().GetEmblemManager();
}
