/*
 * Follows the advisor's figure and her hint bubble in a running game with guidance switched on.
 * One test clicks her and her menu, and watches where she stands and what the camera is sent to.
 * The others cause hints, by opening the warehouse or by messages on the bus, and read what is
 * shown. Game time must run between a message and the look at the screen.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Hints;

public sealed class AdvisorTests : IDisposable
{
    /// <summary>
    /// The test framework builds a new instance for each test case, so each has its own game, and
    /// Dispose ends it before the next, as a process holds only one.
    /// </summary>
    private readonly TestGame game = new() { Guidance = true };

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_advisor_stops_for_the_player_and_leads_to_tips_and_to_what_waits()
    {
        game.Start(player => player.Level(5));
        var advisor = game.Service<IHintsManager>().Advisor3D!;
        var figure = advisor.GetModule<AgentModule>()!;
        // Her controller comes some time after the start, and the lines below read it without a
        // check.
        game.Until(() => figure.Controller is { Initialized: true }, "she is there");
        game.Click("AdvisorButton");
        game.Run(2);
        var place = figure.Controller!.AAC.Transform.Position;
        game.Run(3);
        // The same place three seconds apart, together with the state, shows that she really
        // stands and looks up.
        Assert.Equal((place, "lookUp"), (figure.Controller.AAC.Transform.Position, figure.Controller.AAC.CurrentStateName));
        game.Picture("advisor-menu");

        Cell? shown = null;
        // Subscribed before the click, as the message is the only source of the cell.
        game.Service<IMessageBus>().Subscribe<FocusMessage>(message => shown = message.Cell);
        game.Click("ToPlant");
        Assert.Contains(
            game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesAt(shown!),
            static thing => thing.GetModule<DecorationWaterModule>() is { NeedsWater: true });
        game.Until(() => Vector3.Distance(place, figure.Controller.AAC.Transform.Position) > 1, "she strolls on");

        game.Click("AdvisorButton");
        game.Run(2);
        // Found by its icon; Single also fails if two such buttons exist.
        game.Click(game.Host.World.FindAll<ContextMenuButton>().Single(static button => button.Config?.Icon == "icon_faq")
            .Object.Find<Element>()!);
        game.Until(() => game.Host.World.Find<TipWindow>() is { Object.Active: true }, "the tips are open");
    }

    [Fact]
    public void The_newest_hint_is_shown_until_it_is_withdrawn()
    {
        game.Start(player => player.Level(5).Coins(12_345_678));
        var bus = game.Service<IMessageBus>();
        game.OpenWarehouse();
        game.Picture("advisor-hint");
        var bubble = game.Host.World.Find<HintsRenderer>()!.Hint.Object.Find<Element>()!;
        // In pixels, the bubble's right edge must end before the popularity display begins, even
        // with an eight-digit balance.
        Assert.True(bubble.ToPixels(new(bubble.Width, 0)).X < PopularityWidget.Instance!.Popularity.ToPixels(default).X);
        Assert.True(game.Shows(Loca.Get("hint_warehouse")));
        game.Player.Press(Key.Escape);
        game.Run(1);
        Assert.False(game.Shows(Loca.Get("hint_warehouse")));

        bus.Publish(new ShowHintMessage(this, new("brief", "Brief", lifeTime: 1)));
        bus.Publish(new ShowHintMessage(this, new("lasting", "Lasting")));
        // Withdrawing the older hint by its id must leave the newer one standing.
        bus.Publish(new HideHintMessage(this, "brief"));
        game.Run(2);
        game.Click("Lasting");
        game.Click("...");
        // Clicking the bubble and its dots must not dismiss the hint.
        Assert.True(game.Shows("Lasting"));

        bus.Publish(new ShowHintMessage(this, new("brief", "Brief", lifeTime: 1)));
        game.Run(2);
        game.Service<ISettingsManager>().Settings.HideAdvisorHints = true;
        // With the setting on, neither the hints from before nor this new one may show.
        bus.Publish(new ShowHintMessage(this, new("lasting", "Lasting")));
        game.Run(1);
        Assert.False(game.Shows("Brief") || game.Shows("Lasting"));
        game.Service<ISettingsManager>().Settings.HideAdvisorHints = false;
    }

    [Theory]
    [InlineData("EN")]
    [InlineData("DE")]
    public void Each_hint_stays_in_its_bubble_although_the_player_is_rich(string language)
    {
        game.Language = language;
        game.Start(player => player.Level(5).Coins(1_234_567_890));
        var bubble = game.Host.World.Find<HintsRenderer>()!.Hint;
        string[] hints =
        [
            "hint_shop", "hint_warehouse", "hint_move_and_turn", "hint_move_block", "hint_refill_feeding_trough", "hint_enclosure_window_page1",
        ];
        // Assert.All tries every hint and gathers the failures, so one long text does not hide the
        // next.
        Assert.All(hints, hint =>
        {
            game.Service<IMessageBus>().Publish(new ShowHintMessage(this, new(hint, Loca.Get(hint))));
            game.Run(0.2);
            game.Picture($"{language}-{hint}");
            // Passes only if the text is uncut and takes at most two lines; the message names the
            // text and its width.
            Assert.True(bubble.Text.Shown is { Shortened: false, Lines.Count: <= 2 }, $"{bubble.Text.Content} in {bubble.Text.Width}");
        });
    }
}
