/*
 * Checks that the state of a park reaches the picture: painted land, the light of the night house,
 * and the settings for water and snow. The tests change something through a manager, a widget or
 * the stored state, and then read the render stage or a particle emitter. Where a value must last,
 * the game is restarted and the value read again. KindAt links the two sides by turning a cell of
 * the park into a place on the drawn ground.
 */
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Terrain;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Tests.Play.Terrain;

/// <summary>What land, light and weather of parks look like.</summary>
public sealed class ParkLandTests : PlayTest
{
    /// <summary>
    /// Looked up at each use, as are the two below, so that no test holds on to one from before a
    /// restart.
    /// </summary>
    private RenderStage Stage => game.Host.World.System<RenderStage>();
    private ITerrainManager Terrain => game.Service<ITerrainManager>();
    private ISettings Settings => game.Service<ISettingsManager>().Settings;

    [Fact]
    public void Painted_land_is_seen_and_what_can_t_be_read_is_kept()
    {
        game.Start();
        game.Run();
        Assert.True(KindAt(30, 30)!.Mown);
        Assert.False(KindAt(12, 30)!.Mown);
        var stored = game.Stored("ParkState", "park_main")!["terrain"]!.AsObject();
        var painted = Terrain.GetSerializedTerrainData();
        // Compares the number of cells for each kind of land and not the bytes, so the same area
        // may be cut into other rectangles.
        Assert.Equal(
            stored.ToDictionary(entry => entry.Key, entry => CellsOf(Convert.FromBase64String(entry.Value!.ToString()))),
            painted.ToDictionary(entry => entry.Key, entry => CellsOf(entry.Value)));
        Assert.Equal(painted, Terrain.GetSerializedTerrainData());

        Terrain.SetTerrain(new CellSet(30, 30, 4, 4), Terrain.GetTemplate("terrain_water")!);
        game.Run();
        Assert.True(KindAt(31, 31)!.IsWater);
        game.Picture("park-painted");

        // One rectangle is announced, and there is none.
        const string broken = "AAEAAAA=";
        var state = game.Stored("ParkState", "park_main")!;
        state["terrain"]!["terrain_water"] = broken;
        game.Store("ParkState", "park_main", state);
        game.Restart();
        // The unreadable entry must come back character by character, and the check for rock shows
        // that it doesn't take the other kinds of land down with it.
        Assert.Equal(broken, Convert.ToBase64String(Terrain.GetSerializedTerrainData()["terrain_water"]));
        Assert.Contains("terrain_rock", Terrain.GetSerializedTerrainData().Keys);
    }

    [Fact]
    public void The_player_sets_the_light_of_the_night_house_and_finds_it_again()
    {
        game.Start(player => player.Park("park_nocta"));
        var usual = Stage.Light;
        game.Go("park_nocta");
        game.Run(4);
        Assert.NotEqual(usual, Stage.Light);

        game.Picture("night-house-clock");
        var slider = game.Host.World.FindAll<Slider>().First();
        // Pulls from the middle of the slider to its left end, which is the value 0. This also has
        // to switch the automatic light off, as the settings show after the restart.
        game.Player.Drag(slider.ToPixels(new(slider.Width / 2, slider.Height / 2)), slider.ToPixels(new(0, slider.Height / 2)));
        Assert.Equal(Light.Night, Stage.Light);
        game.Picture("night-house");
        game.Run(20);
        game.Restart();
        Assert.Equal((false, 0), (Settings.NoctaAutoLightModeEnabled, Settings.NoctaLightValue));
        game.Go("park_nocta");
        Assert.Equal(Light.Night, Stage.Light);
        game.Go("park_main");
        Assert.Equal(usual, Stage.Light);
    }

    [Fact]
    public void Settings_clear_the_water_and_stop_the_snow()
    {
        game.Start(player => player.Park("park_zaz_ice"));
        game.Go("park_zaz_ice");
        game.Run(2);
        var snow = game.Host.World.Find("Snow")!.FindBelow<ParticleEmitter>()!;
        Assert.True(snow.Emits && snow.Count > 0);
        game.Picture("snow");
        (Settings.MoreTransparentWater, Settings.HideSnowEffect) = (true, true);
        game.Service<ISettingsManager>().SaveSettings(Settings);
        // No time passes between saving and this check, so saving itself must apply both settings.
        Assert.Equal((1, false), (Stage.ClearWater, snow.Emits));
        game.Picture("clear-water");
    }

    /// <summary>
    /// Adds up the areas of the rectangles: one of 4 by 4 and one of 2 by 1 give 18. A blob that
    /// can't be read fails here.
    /// </summary>
    private static int CellsOf(byte[] blob) => TerrainBlob.Read(blob)!.Sum(static part => part.Width * part.Height);

    /// <summary>
    /// The drawn ground counts from its own origin. With an origin of -10, for example, cell 30 of
    /// the park is 40 there.
    /// </summary>
    private GroundKind? KindAt(int x, int y) =>
        Stage.Ground!.KindAt(GroundLayer.Land, x - (int)Stage.Ground.Origin.X, y - (int)Stage.Ground.Origin.Y);
}
