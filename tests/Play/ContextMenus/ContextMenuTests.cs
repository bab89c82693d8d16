/*
 * Opens the menu around benches, stores, the ticket office and an enclosure and checks what it
 * shows, what its buttons do and that it cleans up after itself. Tests begin with the private
 * Start, which furnishes the park, and mostly end in AssertNothingIsLeft, which looks for traces
 * in the menu, cameras, pins and input. Where a test needs buttons of its own or wants to know
 * what a thing is told, it adds the nested Module to that thing. While a menu is open, a click
 * only closes it, so tests that open several close each one first.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.ContextMenus;

/// <summary>The ring of buttons around a thing of the park.</summary>
public sealed class ContextMenuTests : PlayTest
{
    private const string Stand = "building_store_drink_small";

    /// <summary>
    /// This and the properties below look things up anew at each read, so they stay right after a
    /// menu has closed. Whoever needs the same object twice keeps it in a local.
    /// </summary>
    private GameEntity Bench => game.Thing("deco_bench_wood", 34, 30);
    private IMessageBus Bus => game.Service<IMessageBus>();
    private ContextMenuBase? Menu => game.Host.World.Find<ContextMenuManager>()!.CurrentMenu;
    private List<ContextMenuButton> Buttons => [.. game.Host.World.FindAll<ContextMenuButton>()];
    private IReadOnlyList<CameraView> Cameras => game.Host.World.System<RenderStage>().Cameras;

    [Fact]
    public void A_click_opens_the_menu_over_the_darkened_park_and_the_next_one_only_closes_it()
    {
        Start();
        var (bench, office) = (Bench, game.Thing("building_ticket_office"));
        Module ofBench = new(), ofOffice = new();
        bench.AddModule(ofBench);
        office.AddModule(ofOffice);
        // The pin is there to be hidden: none may be seen while the menu is open, and at the end
        // the office must still have this one.
        office.GetModule<PinModule>()!.ShowPin(new("coin"));
        game.Click(bench);
        game.Picture("menu-decoration");
        Assert.Equal("Wooden bench", Assert.IsType<DecorationContextMenu>(Menu).Name.Content);
        var looked = ParkInputComponent.Instance.GetCurrentWorldViewPosition();
        // The with binds before the minus, so only the menu's height is set to 0. The view has to
        // have come within 0.1 of the ground below the menu.
        Assert.Equal(0, (looked - Menu.WorldPosition with { Y = 0 }).Length(), 0.1f);
        Assert.True(Cameras[0].Dim > 0 && Lifted().Any());
        Assert.Empty(game.Host.World.FindAll<Pin>());

        // Neither a refresh nor a hide message that names the base class may close the open
        // DecorationContextMenu. The refresh must not count as another opening either: the bench
        // hears each event once.
        Bus.Publish(new RefreshContextMenuMessage(this));
        Bus.Publish(new HideContextMenuMessage(this, typeof(ContextMenuBase)));
        Assert.NotNull(Menu);
        // The click reaches the office while the bench's menu is open. It is spent on closing that
        // menu, so the office's module hears nothing.
        office.GetModule<EntityInteractionModule>()!.Interact(InteractionType.Click);
        AssertNothingIsLeft();
        Assert.Equal(["about to open", "opened", "closed"], ofBench.Heard);
        Assert.Empty(ofOffice.Heard);
        Assert.NotNull(TestGame.PinOf(office));
    }

    [Theory]
    [InlineData("click")]
    [InlineData("escape")]
    [InlineData("scroll")]
    [InlineData("window")]
    [InlineData("removal")]
    [InlineData("journey")]
    [InlineData("error")]
    public void However_it_ends_nothing_of_it_is_left(string end)
    {
        Start();
        game.Click(Bench);
        game.Run(0.5);
        Assert.NotNull(Menu);
        switch (end)
        {
            case "click": game.Player.Click(new(1000, 200)); break;
            case "escape": game.Player.Press(Key.Escape); break;
            case "scroll": game.Player.Drag(new(1000, 200), new(900, 200)); break;
            case "window":
                // AssertNothingIsLeft also wants no canvas in front, so the window that ended the
                // menu has to be closed again before it.
                Bus.Publish(new Navigate(this, typeof(SettingsWindow)));
                game.Run(0.5);
                game.Player.Press(Key.Escape);
                break;
            case "removal": Bench.GetModule<ParkObjectDataProvider>()!.CommitEntityRemoval(false); break;
            case "journey": game.Go("park_nocta"); break;
            case "error": game.BreakDown(); break;
        }
        AssertNothingIsLeft();
    }

    [Fact]
    public void No_menu_lies_behind_a_window()
    {
        Start();
        game.Service<INewsManager>().ShowWindow();
        ClickBeside();
        Assert.True(Menu is null && game.Window is NewsWindow);

        Bus.Publish(new Navigate(this, typeof(FriendsRecruitWindow), mode: WindowMode.None));
        ClickBeside();
        Assert.True(Menu is not null && game.Window is null);

        void ClickBeside()
        {
            game.Run(1);
            // Takes whatever thing can be clicked beside the window, and fails if there is none.
            // The same click must do nothing to the park behind the news and open a menu once no
            // window is left.
            game.Click(game.ThingsToClick.First(game.CanClick));
            game.Run(1);
        }
    }

    [Fact]
    public void Buttons_come_in_their_order_count_down_and_do_what_they_say()
    {
        Start();
        List<string> done = [];
        // The configs are given from the highest priority to the lowest, and the menu has to turn
        // them round: clock with 22 comes first, info with 25 last.
        Bench.AddModule(new Module(
            new()
            {
                Icon = "info", Priority = 25, Label = "Info", NewItemsCount = 3, ClickDelegate = _ => done.Add($"info {Lifted().Any()}"),
            },
            new() { Icon = "upgrade", Priority = 24, RequiredLevel = 12, Enabled = false, Color = ContextMenuButtonColor.Pink },
            new() { Icon = "food", Priority = 23, MaxAmount = 5, CurrentAmount = 2, Color = ContextMenuButtonColor.Blue },
            new()
            {
                Icon = "clock", Priority = 22, RemainingSeconds = 3, MaxAmount = 10, RemainingSecondsNoneNegative = true,
                UpdateEnabled = true, Enabled = false, CloseOnClick = false, ClickDelegate = _ => done.Add("clock"),
                ClickWhileDisabledDelegate = _ => done.Add("too early"),
            }));
        game.Click(Bench);
        game.Picture("menu-buttons");
        // The bench has buttons of its own, which come first in the list; the last four are the
        // ones added here.
        var buttons = Buttons[^4..];
        Assert.Equal(["clock", "food", "upgrade", "info"], buttons.Select(button => button.Config!.Icon));
        Assert.Equal("2/5", buttons[1].InfoText!.Content);

        // Clicked by its position while still disabled: this goes to ClickWhileDisabledDelegate
        // and leaves the menu open.
        game.Player.Click(buttons[0].Button.ToPixels(new(28)));
        // Five seconds are more than the three that remain, so the text has to stop at 0 s and the
        // bar at its full 10. The button then takes clicks, though its config began with Enabled
        // false.
        game.Run(5);
        Assert.Equal(("0 s", 10), (buttons[0].InfoText!.Content, buttons[0].ProgressBar!.CurrentAmount));
        game.Click("clock");
        // The clock has CloseOnClick off and kept the menu open for this click. The False in the
        // result shows that the models are lowered before the delegate runs.
        game.Click("info");
        Assert.Equal(["too early", "clock", "info False"], done);
        AssertNothingIsLeft();
    }

    [Fact]
    public void What_a_button_says_covers_no_other()
    {
        Start();
        Bench.AddModule(new Module([.. Enumerable.Repeat(new ContextMenuButtonConfig { ToolTip = "Put into the warehouse" }, 5)]));
        game.Click(Bench);
        game.Run(1);
        // The middles of the bench's own buttons are among them, and so is that of the button
        // pointed at: the tooltip may not even cover the one it belongs to.
        var middles = Buttons.ConvertAll(button => button.Button.ToPixels(new(28)));
        foreach (var (number, middle) in middles.Index())
        {
            game.Player.Point(middle);
            game.Run(1);
            game.Picture($"menu-tooltip-{number}");
            Assert.DoesNotContain(middles, game.Host.World.Find<Tooltip>()!.Holds);
        }
    }

    [Fact]
    public void Around_an_enclosure_the_menu_is_as_high_whichever_of_its_pieces_was_built_last()
    {
        Start();
        var home = game.Thing("enclosure_grass_small");
        // Sorted by their upper edge, so the first and last piece are the lowest and the highest.
        // A menu that took its height from TemplateInstance alone would hang at different heights
        // for the two.
        var pieces = ParkRenderComponent.Instance.GetSceneObjectByEntity(home)!.FindAllBelow<ModelRenderer>()
            .OrderBy(static model => model.Bounds.High.Y).Select(static model => model.Object).ToList();
        Assert.Equal(HeightAfter(pieces[0]), HeightAfter(pieces[^1]));

        float HeightAfter(SceneObject last)
        {
            ((MeshRenderModule)home.Renderer).TemplateInstance = last;
            game.Click(home);
            var height = Menu!.WorldPosition.Y;
            // Without this the second click on the enclosure would only close the first menu, and
            // there would be none to measure.
            game.Player.Press(Key.Escape);
            return height;
        }
    }

    [Fact]
    public void A_store_goes_into_the_warehouse_from_its_menu_and_the_ticket_office_never()
    {
        Start();
        game.Click(game.Thing("building_ticket_office"));
        // The icon's sprite comes some time after the menu, so the picture has to wait for it.
        game.Until(() => (Menu as ParkObjectContextMenu)?.Icon.Sprite is not null, "its picture has been taken");
        game.Picture("menu-plain");
        Assert.False(game.Shows("icon_back_to_inventory") || game.Shows("icon_sale_item"));
        game.Player.Press(Key.Escape);

        game.Click(game.Thing(Stand, 30, 24));
        game.Picture("menu-building");
        Assert.Equal("Lemonade stand", Assert.IsAssignableFrom<BuildingContextMenu>(Menu).Name.Content);
        // Unlike the bench's menu, that of a building leaves the park bright.
        Assert.Equal(0, Cameras[0].Dim);
        game.Click("icon_back_to_inventory");
        AssertNothingIsLeft();
        game.Restart();
        // The stand is known by its row, as the park may hold others of its kind. Looking after
        // the restart shows that the move into the warehouse was kept.
        Assert.DoesNotContain(game.Things(Stand), stand => stand.Spatial.Cell.Y == 24);
        Assert.Equal(1, game.Service<IProductManager>().GetWarehouse().GetProductCount($"product_{Stand}"));
    }

    [Fact]
    public void The_move_button_leads_to_the_move_mode_with_the_park_bright_again()
    {
        (game.Language, game.Size) = ("DE", (800, 600));
        Start();
        game.Click(Bench);
        game.Run(0.5);
        game.Player.Point(Buttons[0].Button.ToPixels(new(28)));
        game.Run(1);
        game.Picture("menu-small");
        Assert.True(game.Shows("Versetzen"));
        // The menu has to take its darkening back by itself here, as it gives way to another input
        // mode and not to the plain park.
        game.Click(Icons.ICON_MOVE_ROTATE);
        game.Run(0.5);
        Assert.IsAssignableFrom<MoveEntityInputMode>(game.Service<IInputManager>().GetCurrentInputMode());
        Assert.True(Menu is null && Cameras[0].Dim == 0);
        game.Player.Press(Key.Escape);
        AssertNothingIsLeft();
    }

    [Fact]
    public void What_is_locked_is_not_offered()
    {
        Start();
        game.NeedNotAgree("the test locks features behind the server's back", about: "feature");
        // With only this feature locked the menu still opens, without the buttons for warehouse
        // and sale. Locking ContextMenus below keeps the menu itself from opening.
        game.Service<IUnlockManager>().LockFeature(UnlockableFeature.ContextMenusDeleteButton);
        game.Click(game.Thing(Stand, 30, 24));
        Assert.True(Menu is not null && !game.Shows("icon_back_to_inventory") && !game.Shows("icon_sale_item"));
        game.Player.Press(Key.Escape);

        game.Service<IUnlockManager>().LockFeature(UnlockableFeature.ContextMenus);
        game.Click(game.Thing(Stand, 30, 24));
        AssertNothingIsLeft();
    }

    /// <summary>
    /// Both features are granted so that the test of locking has something to take away, and
    /// park_nocta is there for the journey.
    /// </summary>
    private void Start() => game.Start(player =>
        player.Features("contextmenus", "contextmenusdeletebutton").Park("park_nocta").Place(Stand, 30, 24).Place("deco_bench_wood", 34, 30));

    /// <summary>
    /// Hidden models are searched too, so one that was left on the menu's layer is found even if
    /// nobody can see it.
    /// </summary>
    private IEnumerable<ModelRenderer> Lifted() =>
        game.Host.World.FindAll<ModelRenderer>(hidden: true).Where(model => model.Object.Layer == Layers.Number(ContextMenuBase.Layer));

    /// <summary>
    /// Half a second lets the closing finish before anything is checked. Exactly one camera may
    /// have no target, and its dimming must be back at 0; the layer of the normal pins has to be
    /// active again.
    /// </summary>
    private void AssertNothingIsLeft()
    {
        game.Run(0.5);
        Assert.Null(Menu);
        Assert.Empty(Buttons);
        Assert.Empty(Lifted());
        Assert.Equal(0, Assert.Single(Cameras, camera => camera.Target is null).Dim);
        Assert.False(ParkInputComponent.Instance.ContextMenuOpen);
        Assert.True(PinUIRenderManager.Instance!.NormalSortingPinLayer.Active);
        Assert.Null(game.Host.World.System<CanvasStage>().Front);
    }

    /// <summary>
    /// Stands in on a thing both as a source of buttons and as a listener. Created without buttons
    /// it offers an empty list and only writes down, in order, what the menu tells it.
    /// </summary>
    private sealed class Module(params ContextMenuButtonConfig[] buttons) : IContextMenuVisibilityHandler, IContextMenuButtonProvider
    {
        public List<string> Heard { get; } = [];

        public IEnumerable<ContextMenuButtonConfig> GetButtonConfig() => buttons;
        public void OnContextMenuPreOpen() => Heard.Add("about to open");
        public void OnContextMenuOpened() => Heard.Add("opened");
        public void OnContextMenuClosed() => Heard.Add("closed");
    }
}
