/*
 * Sets the light of the night house with the slider and compares the light on the render stage
 * before and after an interruption. The first is a lost connection, the second a restart that
 * follows the drag without any time in between, so the setting has to be kept at once.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Rendering.Lighting;

namespace Halvorn.Tests.Play.Lighting;

public sealed class NightHouseTests : PlayTest
{
    private const string House = "park_nocta";

    private Light Shown => game.Host.World.System<RenderStage>().Light;

    [Fact]
    public void The_light_that_the_player_has_set_outlasts_a_lost_connection_and_the_end_of_the_game_a_moment_later()
    {
        game.Start(static player => player.Level(25).In(House));
        game.Go(House);
        SetLight(0.6f);
        var light = Shown;
        game.StopServer();
        // A command executed while the server is down brings up the offer to try again.
        new GrantXp(1, BatchType.Instant).Execute();
        game.Until(() => game.Shows("Try again"), "he is asked to try again", 120);
        game.StartServer();
        game.Click("Try again");
        game.Run(1);
        Assert.Equal(light, Shown);

        SetLight(0.4f);
        light = Shown;
        game.Restart();
        // The game opens in daylight; the chosen light belongs to the house and returns on
        // entering it.
        Assert.Equal(Light.Day, Shown);
        game.Go(House);
        Assert.Equal(light, Shown);
    }

    private void SetLight(float share)
    {
        var slider = game.Host.World.Find<DayNightCycleSettings>()!.Slider;
        // The drag begins where the handle is now. On a slider 300 wide, going from 0.6 to 0.4
        // means from x = 180 to x = 120.
        game.Player.Drag(SpotAt(slider.Value), SpotAt(share));

        Vector2 SpotAt(float value) => slider.ToPixels(new(slider.Width * value, slider.Height / 2));
    }
}
