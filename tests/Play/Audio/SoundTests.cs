/*
 * Listens to a running game: music must fade down and back up to its exact volumes, and with music
 * and surroundings silenced the mixer must give out zeros until a button sounds.
 */
using Halvorn.Engine.Audio;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Tests.Play.Audio;

public sealed class SoundTests : PlayTest
{
    [Fact]
    public void Clicks_and_music_are_as_loud_as_the_player_has_settled()
    {
        game.Start();
        var music = game.Service<IMusicManager>();
        music.FadeVolume(fadeIn: false);
        // The volume is read straight after this run, so 1.1 seconds have to outlast the fade.
        game.Run(seconds: 1.1);
        Assert.Equal(-34.67f, music.MusicVolume, 0.01f);
        music.FadeVolume(fadeIn: true);
        game.Run(seconds: 1.1);
        Assert.Equal(-12, music.MusicVolume, 0.01f);

        game.Service<ISettingsManager>().MusicVolume = MixerGroup.Silent;
        game.Restart();
        var mixer = game.Host.World.System<Mixer>();
        mixer.Surroundings.Volume = MixerGroup.Silent;
        music = game.Service<IMusicManager>();
        music.SetSoundLoop(SoundList.BG_GAME);
        game.Until(() => music.GetCurrentSoundLoop() is not null, "music plays");
        // The click that let the player in has to fade away.
        game.Run(seconds: 3);
        // Holds the largest absolute sample since the handler was attached. It does not fall
        // again, so one sample above zero would fail the check for silence.
        var loudest = 0f;
        mixer.Heard += heard =>
        {
            foreach (var sample in heard) loudest = MathF.Max(loudest, MathF.Abs(sample));
        };
        game.Run(seconds: 3);
        Assert.Equal(0, loudest);

        game.Host.World.System<CanvasStage>().Play("button");
        game.Run(seconds: 1);
        Assert.NotEqual(0, loudest);
    }
}
