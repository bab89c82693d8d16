/*
 * Locks and unlocks features in a running game and watches the buttons, windows and map that hang
 * on them. IUnlockManager changes the state at once, while a button becomes Interactable later,
 * when no popup or window is in the way, so the tests wait with game.Until. Purchases go through
 * the price popup, and a restart afterwards shows what was really stored.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Unlocking;

/// <summary>Features that open while the player plays.</summary>
public sealed class UnlockTests : PlayTest
{
    private IUnlockManager Unlocks => game.Service<IUnlockManager>();

    [Fact]
    public void A_locked_button_says_why_and_opens_when_it_is_its_turn()
    {
        // The name teleporter stands before Bank in the stored list, and Bank has to be found all
        // the same.
        game.Start(player => player.Features("teleporter", "Bank"));
        Assert.True(Unlocks.IsFeatureUnlocked(UnlockableFeature.Bank));

        // The column has never been unfolded.
        Unlocks.LockFeature(UnlockableFeature.Settings);
        game.Click("MenuToggleButton");
        game.Run(0.5);
        var button = game.Host.World.FindAll<UnlockableButton>().Single(static found => found.Feature == UnlockableFeature.Settings).Button;
        // The pointer rests on the locked button long enough for the picture to show what it says
        // about the lock.
        game.Player.Point(Middle(button));
        game.Run(0.6);
        game.Picture("locked-button");
        game.Player.Click(Middle(button));
        game.Until(() => game.CanClick("OK"), "the lock is explained");

        // The column is folded and the feature unlocked while the explanation is still open.
        // Neither the button nor the column may move until the player has answered.
        MenuButtons.Instance!.ToggleButtons(false);
        Unlocks.UnlockFeature(UnlockableFeature.Settings);
        game.Run(1);
        Assert.False(button.Interactable || MenuButtons.Instance.Unfolded);
        game.Answer("OK");
        // The answer clears the way, and the unlocking that was held back is now shown.
        game.Until(() => button.Interactable, "the lock has sprung off");
        game.Run(0.3);
        game.Picture("unlocked-button");
        game.Click(button);
        game.Until(() => game.Host.World.Find<InfoWindow>() is { IsOpen: true }, "the window has opened");
    }

    [Theory]
    [InlineData(WindowMode.ShowOverlay)]
    [InlineData(WindowMode.NewStackWindow)]
    public void A_feature_that_opens_leaves_the_player_his_window(WindowMode mode)
    {
        game.Start();
        Unlocks.LockFeature(UnlockableFeature.Settings);
        // The column is still folded here, so hidden objects have to be searched too.
        var button = game.Host.World.FindAll<UnlockableButton>(hidden: true)
            .Single(static found => found.Feature == UnlockableFeature.Settings).Button;
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(TaskWindow), mode: mode));
        game.Run(1);
        Unlocks.UnlockFeature(UnlockableFeature.Settings);
        game.Run(3);
        Assert.True(game.Host.World.Find<TaskWindow>() is { IsOpen: true });
        // Three seconds after unlocking, the open window still holds the button back; closing it
        // lets the lock spring off.
        Assert.False(button.Interactable);
        game.Host.World.Find<TaskWindow>()!.OnCloseClicked();
        game.Until(() => button.Interactable, "the lock has sprung off");
    }

    [Fact]
    public void What_belongs_to_a_feature_comes_and_goes_with_it()
    {
        // As stored before anything could be locked.
        game.Start(player => player.With<Unlocked>(unlocked => unlocked.Features.Clear()).Park("park_nocta"));
        // With no stored features at all, the balance and the menu still have to be there.
        Assert.True(game.Shows("Coins") && game.CanClick("MenuToggleButton"));
        Unlocks.LockFeature(UnlockableFeature.BalanceUI);
        // Checked without running the game in between, so the display has to follow the lock at
        // once.
        Assert.False(game.Shows("Coins"));
        Unlocks.UnlockFeature(UnlockableFeature.BalanceUI);
        Assert.True(game.Shows("Coins"));

        // The test unlocks features on the client by itself, so the server's record of them will
        // differ and the comparison has to leave them out.
        game.NeedNotAgree("a reward would have told the server", about: "feature");
        game.Service<IAllParksManager>().UnlockPark("park_nocta");
        // Nobody unlocks the feature directly: opening the park has to do it.
        Assert.True(Unlocks.IsFeatureUnlocked(UnlockableFeature.ParkNocta));
    }

    [Fact]
    public void The_map_waits_for_its_feature_and_its_building_and_a_novelty_for_its_day()
    {
        game.AddRows("constants", "novelty_release\t4000000000\tconstant\t");
        game.NeedNotAgree("a reward would have told the server", about: "feature");
        game.Start(player => player.Place("building_transport", 28, 28));
        var novelty = MenuButtons.Instance!.Object.Create("Novelty");
        // The constant stays as it is through the test, so it is the feature in FeatureOverride
        // that brings the novelty out.
        novelty.Add(new TimeUnlockableObject { UnlockTimeConstant = "novelty_release", FeatureOverride = UnlockableFeature.WorldMap });

        Unlocks.UnlockFeature(UnlockableFeature.OverviewMap);
        game.Run(4);
        // The feature OverviewMap isn't enough: both the map button and the novelty wait for
        // WorldMap.
        Assert.False(game.CanClick("MapButton") || novelty.ActiveSelf);
        Unlocks.UnlockFeature(UnlockableFeature.WorldMap);
        game.Run(4);
        Assert.True(novelty.ActiveSelf);
        game.Click("MapButton");
        game.Until(() => game.Host.World.Find<WorldMapWindow>() is { IsOpen: true }, "the world map is open");
    }

    [Theory]
    [InlineData("unlock_bank", "unlock_bank_premium", true)]
    [InlineData("unlock_bank", "unlock_trade", false)]
    public void A_feature_is_bought_only_at_a_price_of_its_own(string first, string chosen, bool bought)
    {
        game.AddRows("constants", "unlock_bank\t5000 default\toption\t", "unlock_bank_premium\t7 premium\toption\t",
            "unlock_trade\t7 premium\toption\t");
        // Announced before the start, as the second case makes the server refuse the purchase.
        if (!bought) game.Expect("not for sale");
        game.Start();
        var holder = MenuButtons.Instance!.Object.Create("Bank");
        var button = holder.Add(new IconButton { Icon = "coin", Free = true });
        holder.Add(new UnlockableButtonWithPrice
        {
            Feature = UnlockableFeature.Bank, BuyOptionIds = [first, chosen], SelectPriceTextLocaKey = "tt_coins_text",
        });
        game.Run(0.1);
        game.Player.Click(Middle(button));
        game.Answer("7");
        game.SendBatch();
        game.Run(1);
        Assert.Equal(bought, button.Interactable);

        game.Restart();
        Assert.Equal(bought, Unlocks.IsFeatureUnlocked(UnlockableFeature.Bank));
        // A purchase leaves 20 - 7 = 13 diamonds. A refused one must leave the 20 untouched.
        Assert.Equal(bought ? 13 : 20, game.Diamonds);
    }

    [Fact]
    public void The_trophies_are_for_sale_before_their_task_from_a_level_on()
    {
        // Level 4 is one below the level at which the trophies are for sale, so the click brings
        // an explanation and no price.
        game.Start(player => player.Level(4));
        ClickTrophies();
        game.Until(() => game.Shows("The trophies come with a task at level 9."), "he hears when they come");

        game.Restart(player => player.Level(5));
        var button = ClickTrophies();
        game.Answer("4");
        game.Until(() => button.Interactable, "the lock has sprung off");
        game.Restart();
        // The price of 4 is taken from 20 diamonds, and the restart shows that both the feature
        // and the payment were stored.
        Assert.Equal((true, 16), (Unlocks.IsFeatureUnlocked(UnlockableFeature.Achievements), game.Diamonds));
    }

    /// <summary>
    /// Unfolds the column first, since the button lies in it, and returns the button so that the
    /// caller can wait for its lock. It is looked up on each call, as a restart builds the world
    /// anew.
    /// </summary>
    private Control ClickTrophies()
    {
        game.Click("MenuToggleButton");
        game.Run(0.5);
        var button = game.Host.World.Find<UnlockableButtonWithPrice>()!.Button;
        game.Player.Click(Middle(button));
        return button;
    }

    /// <summary>
    /// The player's pointer takes pixels, while an element's size is in its own units: for 80 by 40
    /// the point (40, 20) is converted.
    /// </summary>
    private static Vector2 Middle(Element element) => element.ToPixels(new(element.Width / 2, element.Height / 2));
}
