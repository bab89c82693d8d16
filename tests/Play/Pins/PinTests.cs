/*
 * Shows pins on daisies in a cleared park and checks what the player sees and what his clicks,
 * drags and sweeps set off. Most tests begin with Plants, which starts the game, takes away the
 * pins that the daisies have of their own and gives each a Handler; the test then shows pins
 * through PinsOf, runs the game so that they appear, and compares Seen and clicked with what it
 * expects. Time moves only as the test runs the game, so the seconds given there decide which pins
 * have come, expired or gone.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Tests.Play.Pins;

/// <summary>Pins come, follow their things, take clicks and go.</summary>
public sealed class PinTests : PlayTest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so this starts empty; the handlers of all plants
    /// add to it in the order in which the clicks arrive.
    /// </summary>
    private readonly List<string> clicked = [];

    private List<Pin> Seen => [.. game.Host.World.FindAll<Pin>()];

    [Fact]
    public void A_pin_follows_its_thing_and_a_click_reaches_the_modules()
    {
        var plant = Plants(1)[0];
        var (stays, goes) = (new PinConfig("water", PinBaseType.RedPin) { RemoveOnClick = false }, new PinConfig("coin"));
        PinsOf(plant).ShowPin(stays);
        game.Run(1);
        var pin = Assert.Single(Seen);

        // Neither the wheel nor a drag is caught by it.
        var camera = ParkInputComponent.Instance.CameraComponent;
        var (zoom, looked) = (camera.Zoom, camera.GetCurrentWorldViewPosition());
        game.Player.Drag(MiddleOf(pin), MiddleOf(pin) + new Vector2(90, 20), seconds: 1);
        game.Run(2);
        Assert.True(Vector3.Distance(looked, camera.GetCurrentWorldViewPosition()) > 1);
        game.Player.Turn(MiddleOf(pin), 4);
        game.Run(1);
        Assert.True(camera.Zoom > zoom);
        var over = camera.View.ToScreen(PinsOf(plant).GetPinPosition());
        // The middle of the pin is expected 32 pixels below the projected point, give or take 10,
        // even after the camera has moved and zoomed.
        Assert.InRange(Vector2.Distance(new(over.X, over.Y + 32), MiddleOf(pin)), 0, 10);
        Assert.Empty(clicked);

        game.ClickPin(plant);
        // This pin has RemoveOnClick off, so it outlives its click. The next one takes its place
        // on the same plant, and once that is clicked neither is left.
        Assert.Single(Seen);
        PinsOf(plant).ShowPin(goes);
        game.ClickPin(plant);
        Assert.Equal(["water", "coin"], clicked);
        Assert.Empty(Seen);
        Assert.False(PinUIRenderManager.Instance!.IsPinVisible(goes));
    }

    [Fact]
    public void A_pin_stands_just_over_what_is_low_and_in_the_crown_of_a_tree()
    {
        game.Start(player => player.Cleared().Place("debris_bramble", 26, 24).Place("deco_tree_birch", 30, 24));
        game.Run(1);
        Assert.InRange(PinsOf(game.Thing("debris_bramble")).GetPinPosition().Y, 0.6f, 1.1f);
        Assert.Equal(2, PinsOf(game.Thing("deco_tree_birch", 30, 24)).GetPinPosition().Y);
    }

    [Fact]
    public void A_pin_stays_below_the_plates_of_the_player_and_goes_when_its_thing_lies_behind_them()
    {
        var pins = PinsOf(Plants(1)[0]);
        pins.ShowPin(new PinConfig("water"));
        var camera = ParkInputComponent.Instance.CameraComponent;
        LookUntilItIsAt(600);
        // With its point at 600 the middle of the pin, some 32 pixels lower, still fits above 720
        // - 76 = 644. At 640 it would not, and the pin is gone.
        Assert.InRange(MiddleOf(Assert.Single(Seen)).Y, 580, 720 - 76);
        LookUntilItIsAt(640);
        Assert.Empty(Seen);

        // Moves the camera until the point of the pin is at least this low in the window. It goes
        // one way only, so heights must be asked for in rising order; a smaller one would leave
        // the camera where it is.
        void LookUntilItIsAt(float height)
        {
            while (camera.View.ToScreen(pins.GetPinPosition()).Y < height) camera.Rig.Position -= Vector3.UnitZ / 8;
            game.Run(1);
        }
    }

    [Fact]
    public void All_who_call_the_player_are_seen_and_what_he_merely_collects_makes_room_until_he_comes_nearer()
    {
        var plants = Plants(12);
        foreach (var (index, plant) in plants.Index())
            PinsOf(plant).ShowPin(index < 6 ? new("xp", PinBaseType.CollectXpPin) { IconName = "icon_level" } : new("food"));
        game.Run(1);
        Assert.Equal(6, Seen.Count(static pin => pin.PinType == "food"));
        // The six pins for experience make room when it is crowded, but at least one has to stay.
        // The wheel is then turned over plant 7, whose food pin is sure to be there.
        Assert.InRange(Seen.Count(static pin => pin.PinType == "xp"), 1, 4);

        game.Player.Turn(MiddleOf(TestGame.PinOf(plants[7])!), 12);
        game.Run(1);
        Assert.Equal(12, Seen.Count);
    }

    [Theory]
    [InlineData(PinBaseType.CollectXpPin)]
    [InlineData(PinBaseType.CollectMoneyPin)]
    [InlineData(PinBaseType.ColletEventDecoPin)]
    public void A_click_also_collects_what_waits_behind_the_pin_but_opens_nothing_there(PinBaseType look)
    {
        var plants = Plants(6);
        foreach (var plant in plants) PinsOf(plant).ShowPin(new("gift", plant == plants[4] ? PinBaseType.GreenPin : look));
        game.Run(1);
        game.Player.Click(MiddleOf(TestGame.PinOf(plants[0])!));
        game.Run(1);
        // The clicked pin counts as one, so two means that at least one more was collected behind
        // it; five would be all but the green one of plant 4.
        Assert.InRange(clicked.Count, 2, 5);
        Assert.Single(Seen, static pin => pin.Look == PinBaseType.GreenPin);
    }

    [Fact]
    public void A_thing_shows_its_deepest_pin_for_as_long_as_that_lives()
    {
        var pins = PinsOf(Plants(1)[0]);
        // The low pin must not come through while the deeper one is there, whether it is shown
        // again or hidden. The deeper one is still seen a tenth of a second after it was hidden,
        // and showing it again at that moment must keep it for the 2 seconds that follow.
        PinConfig low = new("food"), high = new("care", PinBaseType.RedPin) { Depth = 2, IsBurstPin = false };
        // It is as deep as the one before it, and the newer is shown. It lives for 4 seconds:
        // after 3.5 it is still there, after 2 more it is gone, and neither of the older pins
        // comes back.
        PinConfig brief = new("happy", PinBaseType.SpeechBubble, lifeTime: 4) { Depth = 2 };
        (Action Deed, double Seconds, string? Shown)[] steps =
        [
            (() => pins.ShowPin(low), 1, "food"),
            (() => pins.ShowPin(high), 1, "care"),
            (() => pins.ShowPin(low), 1, "care"),
            (() => pins.HidePin(low), 1, "care"),
            (() => pins.HidePin(high), 0.1, "care"),
            (() => pins.ShowPin(high), 2, "care"),
            (() => pins.ShowPin(brief), 3.5, "happy"),
            (() => { }, 2, null),
            (() => pins.ShowPin(low), 1, "food"),
            (pins.HideAllPins, 1, null),
            (() => pins.ShowPin(low), 1, "food"),
        ];
        foreach (var (deed, seconds, shown) in steps)
        {
            deed();
            game.Run(seconds);
            Assert.Equal(shown, Seen.SingleOrDefault()?.PinType);
        }
    }

    [Fact]
    public void The_camera_finds_each_pin_again_as_it_is_by_then_but_no_moment_that_it_has_missed()
    {
        var plants = Plants(4);
        PinsOf(plants[0]).ShowPin(new("water"));
        PinsOf(plants[1]).ShowPin(new("coin"));
        game.Run(1);
        game.LookAt(80, 30);
        game.Run(1);
        Assert.Empty(Seen);

        // These three changes happen out of view. The new icon and the new pin must be found on
        // return, but the pin with a lifetime is not shown late, though only about one of its 60
        // seconds has gone.
        PinsOf(plants[0]).UpdatePin(new("water") { IconName = "food" });
        PinsOf(plants[2]).ShowPin(new("care"));
        PinsOf(plants[3]).ShowPin(new("happy", lifeTime: 60));
        game.LookAt(28, 30);
        game.Run(1);
        Assert.Equal(["care", "coin", "food"], Seen.Select(static pin => pin.Config.IconName).Order());
        game.ClickPin(plants[1]);
        Assert.Equal(["coin"], clicked);
    }

    [Theory]
    [InlineData(PinBaseType.ThoughtBubble)]
    [InlineData(PinBaseType.MoodPin)]
    public void What_a_passer_by_thinks_catches_no_click_on_a_pin(PinBaseType look)
    {
        var plants = Plants(2);
        PinsOf(plants[0]).ShowPin(new("coin"));
        PinsOf(plants[1]).ShowPin(new("water", look));
        game.Run(1);
        game.Player.Click(MiddleOf(TestGame.PinOf(plants[0])!));
        Assert.Equal(["coin"], clicked);
    }

    [Fact]
    public void Many_pins_come_ten_a_frame_and_none_outlives_its_thing_or_its_park()
    {
        var plants = Plants(26);
        foreach (var (number, plant) in plants.Index()) PinsOf(plant).ShowPin(new($"{number}") { IconName = "water" });
        // The last plant goes before any frame has made its pin, so 25 of 26 are left: the frames
        // bring 10, 10 and 5, and the fourth adds none.
        game.Service<IInstanceManager>().Current.EntityManager.RemoveEntity(plants[^1]);
        plants[^1].Dispose();
        foreach (var count in new[] { 10, 20, 25, 25 })
        {
            game.Run();
            Assert.Equal(count, Seen.Count);
        }

        PinsOf(plants[0]).ShowPin(new("coin", PinBaseType.GreenPin));
        game.Go("park_nocta");
        game.Run(1);
        // Hidden pins are asked for too, so one that was merely put out of sight on leaving the
        // park would be found.
        Assert.Empty(game.Host.World.FindAll<Pin>(hidden: true));
    }

    [Fact]
    public void Pins_show_progress_and_count_down()
    {
        var plants = Plants(12, step: 3);
        // The pin keeps reading this very object, so setting the amount to 5 later is enough to
        // fill the ring; 2 of 5 gives 0.4. By the end 0.6 + 6 seconds have run, which is past both
        // times of 5 seconds.
        var progress = new PinProgressData { CurrentProgressAmount = 2, MaxProgressAmount = 5, FinishTime = EpochTime.FromDelta(5) };
        PinConfig[] pins =
        [
            new("hammer", PinBaseType.ProgressPin) { Data = progress },
            new("chest", PinBaseType.TreasureChestTimerPin) { Data = EpochTime.FromDelta(5) },
            new("timer", PinBaseType.TimerPin) { Data = EpochTime.FromDelta(5000) },
            new("medicine", PinBaseType.RedPin), new("broom", PinBaseType.OrangePin), new("icon_bestaetigen", PinBaseType.GreenPin),
            new("play"), new("happy", PinBaseType.SpeechBubbleGreen), new("food", PinBaseType.SpeechBubble),
            new("water", PinBaseType.ThoughtBubble), new("heart", PinBaseType.NoPinBase), new("icon_level", PinBaseType.CollectXpPin),
        ];
        foreach (var (plant, pin) in plants.Zip(pins)) PinsOf(plant).ShowPin(pin);
        game.Run(0.6);
        game.Picture("pins");
        var (ring, chest) = (TestGame.PinOf(plants[0])!.Object.Find<PinMarker>()!, (TreasureChestPin)TestGame.PinOf(plants[1])!);
        Assert.Equal(0.4f, ring.Progress);
        Assert.NotNull(ring.Left);
        Assert.False(chest.ActiveBase!.Active);

        progress.CurrentProgressAmount = 5;
        game.Run(6);
        Assert.Equal((1, null), (ring.Progress, ring.Left));
        Assert.True(chest.ActiveBase.Active && !chest.TimeLabel.Object.Active);
    }

    [Fact]
    public void Pins_say_words_and_prices_as_they_change()
    {
        game.Start(player => player.Watered().WithoutEnclosures());
        var canvas = game.Host.World.Create("Samples").Add(new CanvasRoot()).Object;
        (string File, object Data, string Said)[] cases =
        [
            ("text", 42, "42"),
            ("info", new Info(), "Soon"),
            ("prices", new VOCompositePrice([new VOPrice(5, Currency.Premium), new VOPrice(900, Currency.Default)]), "5 900"),
        ];
        foreach (var (file, data, said) in cases)
        {
            // It starts with a price of 1, so the words read at the end can only come from
            // exchanging Data on the same config, without showing the pin again.
            var config = new PinConfig("sample") { Data = new VOCompositePrice([new VOPrice(1, Currency.Default)]) };
            var pin = Template.Load($"pins/parts/{file}").Create(canvas, made => made.Find<Pin>()!.Config = config);
            game.Run();
            config.Data = data;
            game.Run();
            Assert.Equal(said, string.Join(' ', pin.FindAllBelow<Text>().Select(text => text.Content)));
        }
    }

    [Fact]
    public void One_quick_sweep_collects_all_experience_on_its_way_once()
    {
        var plants = Plants(4, step: 3);
        // Shown hints count up and hidden ones down: 1 during the sweep and 0 after it mean that
        // none is left over or hidden twice.
        var hints = 0;
        game.Service<IMessageBus>().Subscribe<ShowHintMessage>(_ => hints++);
        game.Service<IMessageBus>().Subscribe<HideHintMessage>(_ => hints--);
        foreach (var plant in plants)
            PinsOf(plant).ShowPin(plant == plants[2] ? new("water") : new("xp", PinBaseType.CollectXpPin) { IconName = "icon_level" });
        game.Run(1);
        var (from, to) = (MiddleOf(Seen[0]), MiddleOf(Seen[3]));
        game.Player.Point(from);
        game.Player.Down(from);
        // The pointer stops after a fifth of the way and then jumps to the end, so what stands in
        // between has to be found along the line and not just under the pointer.
        game.Player.Point(Vector2.Lerp(from, to, 0.2f));
        game.Player.Point(to);
        Assert.IsType<CollectXpInputMode>(game.Service<IInputManager>().GetCurrentInputMode());
        Assert.Equal(1, hints);
        game.Picture("pins-swept");

        // Escape ends the sweep while the button is still down. The release that follows must not
        // collect anything again, and the key must not bring anything to the front of the canvas.
        game.Player.Press(Key.Escape);
        game.Player.Up(to);
        Assert.Equal(["xp", "xp", "xp"], clicked);
        Assert.Equal("water", Assert.Single(Seen).PinType);
        Assert.True(game.Service<IInputManager>().IsDefaultInputMode());
        Assert.Equal(0, hints);
        Assert.Null(game.Host.World.System<CanvasStage>().Front);
    }

    [Fact]
    public void The_view_also_turns_when_the_right_button_is_pressed_on_a_pin_that_can_be_swept()
    {
        PinsOf(Plants(1)[0]).ShowPin(new("xp", PinBaseType.CollectXpPin) { IconName = "icon_level" });
        game.Run(1);
        var from = MiddleOf(Seen[0]);
        game.Player.Drag(from, from + new Vector2(200, 0), button: PointerButton.Right);
        Assert.NotEqual(0, ParkInputComponent.Instance.CameraComponent.CameraRotationOffset);
        Assert.Empty(clicked);
    }

    private static PinModule PinsOf(GameEntity thing) => thing.GetModule<PinModule>()!;

    /// <summary>
    /// A fixed point in the pin's element, turned from its own units into window pixels for
    /// clicking and measuring.
    /// </summary>
    private static Vector2 MiddleOf(Pin pin) => pin.Object.Find<Element>()!.ToPixels(new(28, 36));

    /// <summary>
    /// Starts the game with daisies in rows of 5, or of 4 when they stand further apart, and
    /// returns them in that order. With a step of 3, index 5 stands at X 26 + 1 * 3 = 29 and Y 24 +
    /// 1 * 3 = 27. As it starts the game, it comes first in a test.
    /// </summary>
    private List<GameEntity> Plants(int count, int step = 1)
    {
        var across = step > 1 ? 4 : 5;
        var cells = Enumerable.Range(0, count).Select(i => (X: 26 + i % across * step, Y: 24 + i / across * step)).ToList();
        game.Start(player =>
        {
            // One test travels on to park_nocta and expects no pins there, so that park is watered
            // and cleared as well.
            player.In("park_nocta").Watered().Cleared().WithoutEnclosures().In("park_main");
            foreach (var (x, y) in cells) player.Place("deco_flower_daisy", x, y);
            player.Watered().WithoutEnclosures();
        });
        game.LookAt(28, 30);
        var plants = cells.ConvertAll(cell => game.Thing("deco_flower_daisy", cell.X, cell.Y));
        foreach (var plant in plants)
        {
            PinsOf(plant).HideAllPins();
            plant.AddModule(new Handler(clicked));
        }
        return plants;
    }

    private sealed class Info : IUpdateablePinInfoProvider
    {
        public string GetInfo() => "Soon";
    }

    private sealed class Handler(List<string> clicked) : IPinActionHandler
    {
        public void CommitPinAction(PinConfig config) => clicked.Add(config.PinType);
    }
}
