/*
 * Follows a guild's emblem from the design window to the things in the park that bear it, and
 * pages through the guild ranking. Kept is the emblem the client holds for the guild, Preview the
 * one being tried out in the open window, and the tests live on the difference between the two.
 * For the park, Shown takes the texture from a thing's material and Painted turns its pixels into
 * a string that can be compared. The client must have its emblem before these are used, so the
 * tests wait for it first.
 */
using System.Security.Cryptography;
using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Friends;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>A co-lead designs the emblem of his guild, and it stands in his park.</summary>
public sealed class EmblemTests : PlayTest
{
    /// <summary>
    /// Needs a guild with an emblem, for without one there is no copy to return.
    /// </summary>
    private VOEmblemInfo Kept => game.Guilds.GetEmblemManager().GetEmblemCopy()!;

    /// <summary>
    /// Works only while exactly one emblem window exists; Single throws otherwise.
    /// </summary>
    private EmblemViewModel Preview => game.Host.World.FindAll<GuildEmblemWindow>().Single().Emblem;

    [Fact]
    public void Co_lead_designs_the_emblem_that_stands_in_his_park()
    {
        game.Start(player => player.Level(20).Features("guildemblem").Place("deco_emblem_column", 30, 32)
            .InGuild(GuildMemberRole.CoLead, "guild_big_ears"));
        game.Until(() => game.Guilds.GetEmblemManager().Emblem is not null, "the emblem is there");
        // The copy from before the design, against which both the untouched and the saved emblem
        // are measured.
        var before = Kept;
        game.Run(1);
        game.LookAt(30, 32);
        game.Player.Turn(new(640, 360), 4);
        game.Run(2);
        game.Picture("emblem-park");

        game.Guilds.ShowOverviewWindow();
        game.Click("Emblem");
        ChoosePart("emblem_round");
        game.Picture("emblem-shapes");
        game.Click("BasePrimary");
        game.Click("ColorPickerControl");
        game.Picture("emblem-colours");
        game.Click("BasePrimary");
        game.Click("Sign");
        ChoosePart("emblem_star");
        game.Picture("emblem-signs");
        // Shape, colour and sign are chosen, yet so far only the preview has changed. The guild's
        // emblem changes with saving.
        Assert.Equal(before.Look(), Kept.Look());

        // He is asked each time before he loses it, and keeps it.
        game.Click("Members");
        game.Popup<StandardNotification>().Close();
        game.Run(1);
        game.Click("Undo");
        game.Answer("Cancel");
        game.Run(1);
        game.Click("SaveButton");
        game.Answer("Yes");
        game.Run(3);
        var chosen = Kept;
        // He chose only the shape and the sign; the background emblem_round_bg came along with its
        // shape.
        Assert.Equal(("emblem_round", "emblem_round_bg", "emblem_star"), (chosen.EmblemBase.EmblemId, chosen.EmblemBaseBg.EmblemId, chosen.EmblemIcon.EmblemId));
        Assert.NotEqual(before.EmblemBase.PrimaryColour.HexString, chosen.EmblemBase.PrimaryColour.HexString);
        game.Host.World.FindAll<GuildEmblemWindow>().Single().OnCloseClicked();
        game.Run(2);
        game.Picture("emblem-park-changed");

        game.Restart();
        game.Until(() => game.Guilds.GetEmblemManager().Emblem is not null, "the emblem is there again");
        // Compared by look, since the restart has built the emblem anew.
        Assert.Equal(chosen.Look(), Kept.Look());
    }

    [Fact]
    public void Ranking_is_paged_through_and_leads_to_the_own_guild()
    {
        game.Start(player => player.Level(20).InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.Guild is not null, "he is in his guild");
        game.Service<IMessageBus>().Show(new ShowPopupMessage(this, typeof(GuildGlobalRankingNotification), [], new BaseNotificationData()));
        var popup = game.Popup<GuildGlobalRankingNotification>();
        Assert.Equal("1-10", Ranks());
        game.Picture("guild-ranking");
        game.Click("My guild");
        game.Until(() => game.Shows("Heu und Heiter"), "his guild is there");
        var own = Ranks();
        game.Picture("guild-ranking-own");
        // The last child of the pager leads one way and the first one back, so after both clicks
        // the page with his own guild must be there again.
        game.Click(popup.Pager.Object.Children[^1].Find<Halvorn.Engine.Canvas.Element>()!);
        game.Run(1);
        Assert.NotEqual(own, Ranks());
        game.Click(popup.Pager.Object.Children[0].Find<Halvorn.Engine.Canvas.Element>()!);
        game.Run(1);
        Assert.Equal(own, Ranks());

        // Reads the span from the rows themselves, whatever their order: ranks 1 to 10 give
        // "1-10". The run before it lets the rows fill, and a list without rows fails the test,
        // because Min throws on it.
        string Ranks()
        {
            game.Run(1);
            var ranks = popup.ListConfig.Object.FindAllBelow<GuildRankViewModel>().Select(row => row.Rank!.Rank).ToList();
            return $"{ranks.Min()}-{ranks.Max()}";
        }
    }

    /// <summary>
    /// The same kind of statue stands in both parks, so the picture on it must follow the guild of
    /// the park's owner and change back at home.
    /// </summary>
    [Fact]
    public void Each_park_shows_the_emblem_of_its_own_guild()
    {
        game.Start(player => player.Level(20).Features("friends").Friend("Priya").Place("deco_emblem_statue", 30, 32)
            .InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.GetEmblemManager().Emblem is not null, "the emblem is there");
        game.LookAt(30, 32);
        var own = Painted();
        game.Picture("emblem-statue");
        game.Service<IFriendsManager>().Visits.VisitFriend(game.Service<IFriendsManager>().Friends.Single());
        // Waits for the journey to begin, so that arriving isn't checked while he still stands in
        // his own park.
        game.Until(() => game.Service<IInstanceManager>().Switching, "he is on his way");
        game.Arrive();
        Assert.NotEqual(own, Painted());
        // Where the statue stands in the friend's park isn't known here, so its cell is looked up.
        var place = game.Things("deco_emblem_statue")[0].Spatial.CenterCell;
        game.LookAt(place.X, place.Y);
        game.Picture("emblem-visit");
        game.Click("Home");
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "he is at home");
        game.Arrive();
        Assert.Equal(own, Painted());

        // Who leaves his guild has no emblem any more.
        game.Guilds.GetMemberManager().DeleteMember(game.Guilds.UserMember!.Id);
        game.Answer("Yes");
        game.Until(() => game.Guilds.Guild is null, "he has left");
        game.Run(1);
        // Asks for the texture itself, as Painted would fail without one.
        Assert.Null(Shown());
    }

    /// <summary>
    /// A member may play with the preview but has no button to save. When the emblem changes on the
    /// server, his trial gives way to the new one.
    /// </summary>
    [Fact]
    public void Member_may_try_until_a_lead_changes_the_emblem()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        game.Start(player => player.Level(20).Features("guildemblem").InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.GetEmblemManager().Emblem is not null, "the emblem is there");
        game.Guilds.GetEmblemManager().ShowWindow();
        game.SeeWindow(nameof(GuildEmblemWindow));
        ChoosePart("emblem_diamond");
        Assert.False(game.Shows("SaveButton"));
        game.Picture("emblem-member");

        game.OnServer(player =>
        {
            var guild = Fennic.Server.Features.Guilds.Guilds.Of(player)!;
            guild.Emblem = new();
            // Marks the emblem as changed at this time, so that the client hears of it with its
            // next news.
            guild.Touch(GuildArea.Emblem, player.Now);
            return true;
        });
        game.Until(() => Preview.Emblem!.Look().Contains("emblem_ribbon"), "he sees the new one", 70);
        Assert.Equal(Kept.Look(), Preview.Emblem!.Look());
        game.Host.World.FindAll<GuildEmblemWindow>().Single().OnCloseClicked();
        game.Run(1);
        // The preview equals the guild's emblem again, so there is nothing to lose, and closing
        // the window asks no question.
        Assert.Null(TestGame.FrontPopup);
    }

    /// <summary>What the things in the park show of an emblem.</summary>
    private Texture? Shown() => game.Host.World.FindAll<EmblemMeshView>().First(view => view.Object.Active)
        .Object.Find<ModelRenderer>()!.Material.Texture("_EmblemTex");

    /// <summary>
    /// Hashes the pixels, so that equal strings mean equal pictures and a failed comparison stays
    /// short. Needs an emblem to be shown.
    /// </summary>
    private string Painted()
    {
        game.Run(1);
        return Convert.ToHexString(SHA256.HashData(Shown()!.Pixels));
    }

    private void ChoosePart(string name)
    {
        game.Run(1);
        // Cards without a part and hidden cards are passed over, for Single allows just one match.
        var card = game.Host.World.FindAll<EmblemPartViewModel>().Single(part => part.EmblemPart?.Name == name && part.Object.Active);
        game.Click(card.Object.Find<Halvorn.Engine.Canvas.Element>()!);
        game.Run(0.5);
        // Checks the preview at once, so a click that missed fails here and not at some later
        // step.
        Assert.Contains(name, Preview.Emblem!.Look());
    }
}
