/*
 * Checks that actions named in a trigger row have their effect in the running game and still have
 * it after a restart. A row whose condition is GameStartCompletedCondition is added to the
 * triggers before the start, so the actions run without any input from the player. The tests then
 * ask the game's services, or the context menu manager, for the outcome. xUnit makes a new
 * instance for each test, so the game in the field is not shared between them, and Dispose ends
 * it.
 */
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Triggers;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Tests.Play.Actions;

public sealed class UnlockingActionTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Game_and_server_carry_them_out_alike()
    {
        // Order matters here: guild is unlocked and then locked again, so Check expects it to be
        // locked, while bank stays unlocked.
        string[] actions =
        [
            "UnlockFeatureAction feature=bank", "UnlockFeatureAction feature=guild", "LockFeatureAction feature=guild",
            "UnlockParkAction template_id=park_zaz_second grant_park=true", "UnlockParkAction template_id=park_zaz_ice grant_park=false",
            "UnlockParkExtensionAction extension_id=extension_main_01 grant_extension=true", "ToggleParkExtensionInteraction enable=true",
            "RemoveTriggerAction trigger_id=trigger_guest_vera", "ActivateNeedAction need_type=food animal_id=animal_rabbit",
            "TweenCameraToBuildingAction building_id=building_ticket_office", "ShowMenuButtonsAction", "HideContextMenuAction",
            "ShowSpecificNotificationAction notification_to_show=FacebookLike", "TogglePopupVisibilityAction visible=true",
        ];
        // Columns are separated by tabs and actions by "; ", so the whole list becomes the third
        // column of a single row.
        game.AddRows("triggers", $"trigger_test\tGameStartCompletedCondition\t{string.Join("; ", actions)}\t0\t\t\t");
        game.Start(player => player.Level(5).Place("enclosure_grass_small", 28, 28).Place("animal_rabbit", 31, 31));
        game.Run(2);
        Check();
        // The same checks run before and after the restart, so an effect that only the running
        // game knew of would fail the second time.
        game.Restart();
        game.Run(2);
        Check();

        void Check()
        {
            var (features, parks) = (game.Service<IUnlockManager>(), game.Service<IAllParksManager>());
            Assert.True(features.IsFeatureUnlocked(UnlockableFeature.Bank) && !features.IsFeatureUnlocked(UnlockableFeature.Guild));
            // The two parks differ in grant_park: with true the park is among the unlocked ones,
            // with false it is only available.
            Assert.True(parks.UnlockedParks.Contains("park_zaz_second") && !parks.UnlockedParks.Contains("park_zaz_ice"));
            Assert.Contains("park_zaz_ice", parks.AvailableParks);
            Assert.True(game.Service<IExtensionManager>().HasUserExtension("extension_main_01"));
            // Only what is bought counts among the plots that are bought.
            Assert.Equal(0, game.Service<IStatistics>().GetStatValue("park_extended"));
            Assert.Null(game.Service<ITriggerManager>().GetTriggerById("trigger_guest_vera"));
            // The action names the rabbit, but the need is looked for on the enclosure around it.
            // Play is asked for as well, to show that only the named need was activated.
            var home = game.Thing("enclosure_grass_small", 28, 28).GetModule<EnclosureDataProvider>()!;
            Assert.True(home.HasActiveNeedOfType(NeedType.Food) && !home.HasActiveNeedOfType(NeedType.Play));
        }
    }

    [Fact]
    public void Who_is_shown_a_need_that_has_just_come_about_can_answer_it_and_has_his_park_back()
    {
        // The need has to exist before the second action can look for an enclosure that has it, so
        // the two stand in this order.
        game.AddRows("triggers", "trigger_test\tGameStartCompletedCondition\tActivateNeedAction need_type=food animal_id=animal_rabbit; "
            + "FocusEnclosureWithActiveNeedAction need_type=food\t0\t\t\t");
        game.Start(player => player.Level(5).Place("enclosure_grass_small", 28, 28).Place("animal_rabbit", 31, 31));
        game.Run(2);
        var (home, menus) = (game.Thing("enclosure_grass_small", 28, 28), game.Host.World.Find<ContextMenuManager>()!);
        Select();
        // While the need is being shown, selecting the enclosure opens no menu. The same call
        // succeeds below once the pin has been clicked and Escape pressed, which shows that the
        // player has control of the park again.
        Assert.Null(menus.CurrentMenu);

        game.ClickPin(home);
        game.Run(2);
        game.Player.Press(Key.Escape);
        game.Run(2);
        Select();
        Assert.NotNull(menus.CurrentMenu);

        void Select()
        {
            // Hands the enclosure straight to the input component, so the result doesn't depend on
            // where the camera or the pointer is.
            game.Host.World.Find<ParkInputComponent>()!.OnEntitySelected(home);
            game.Run(1);
        }
    }
}
