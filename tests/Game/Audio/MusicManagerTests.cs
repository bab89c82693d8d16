/*
 * Tests how MusicManager changes from one piece to the next on a fading source. SoundStage
 * supplies the manager, the source and a clock that moves in Wait; clips arrive when a test calls
 * Arrive. The tests ask for a loop, let time pass and then read clip name and volume. A full fade
 * takes two seconds, which explains most of the waits.
 */
namespace Halvorn.Tests.Game.Audio;

public sealed class MusicManagerTests
{
    /// <summary>
    /// "park" plays the clip "magical_ride", so a test can tell the name of a sound from that of
    /// its clip; the other two share one name.
    /// </summary>
    private readonly SoundStage stage = new("""
        <sound name="park" path="magical_ride" resourcepack="music"/>
        <sound name="shop" resourcepack="music"/>
        <sound name="cards" resourcepack="music"/>
        """);

    [Fact]
    public void One_piece_fades_out_before_the_next_one_fades_in()
    {
        stage.Arrive("magical_ride", "shop");
        // SetSoundLoop returns what was set before, and null the first time.
        Assert.Null(stage.Music.SetSoundLoop("park"));
        Assert.Equal([("magical_ride", 0), ("magical_ride", 0.5), ("magical_ride", 1)], Listen());

        var before = stage.Music.SetSoundLoop("shop");
        Assert.Equal([("magical_ride", 1), ("magical_ride", 0.5), ("shop", 0.1)], Listen());
        stage.Wait(2);

        // A window that closes gives back what it was told when it opened.
        Assert.Equal("shop", stage.Music.SetSoundLoop(before!));
        // Two seconds to fade out and two to fade in; the current loop is then given by its clip
        // name, not as "park".
        stage.Wait(4);
        Assert.Equal("magical_ride", stage.Music.GetCurrentSoundLoop());

        // The volume now, in a second and in two.
        IEnumerable<(string?, double)> Listen()
        {
            // Runs while Assert.Equal reads it, so the reading itself moves time on: three
            // readings with two waits between them end two seconds later.
            for (var i = 0; i < 3; i++)
            {
                yield return (stage.MusicSource.ClipName, Math.Round((double)stage.MusicSource.Volume, 1));
                if (i < 2) stage.Wait(1);
            }
        }
    }

    [Fact]
    public void What_plays_already_goes_on()
    {
        stage.Arrive("magical_ride");
        stage.Music.SetSoundLoop("park");
        stage.Wait(3);
        stage.Music.SetSoundLoop("park");
        // Three frames are enough to show a fade that began again, as the volume would then be
        // below 1.
        stage.Wait(0.1);
        Assert.Equal(1, stage.MusicSource.Volume);
    }

    [Fact]
    public void The_last_wish_counts_however_late_its_clip_arrives()
    {
        stage.Arrive("magical_ride");
        stage.Music.SetSoundLoop("park");
        stage.Wait(3);
        stage.Music.SetSoundLoop("shop");
        stage.Music.SetSoundLoop("cards");
        stage.Wait(10);
        // The clips come in the wrong order on purpose: "shop" arrives last but was wished for
        // earlier, so it must not replace "cards".
        stage.Arrive("cards");
        stage.Arrive("shop");
        stage.Wait(4);
        Assert.Equal(("cards", 1), (stage.MusicSource.ClipName, stage.MusicSource.Volume));
    }

    [Fact]
    public void A_source_that_is_switched_off_and_on_fades_in_again()
    {
        stage.Arrive("magical_ride");
        stage.Music.SetSoundLoop("park");
        stage.Wait(1);
        stage.MusicSource.Enabled = false;
        Assert.False(stage.MusicSource.IsPlaying);
        stage.Wait(1);
        stage.MusicSource.Enabled = true;
        stage.Wait(0.6);
        Assert.True(stage.MusicSource.IsPlaying);
        // One second brings the volume to 0.5, the second while switched off adds nothing, and 0.6
        // seconds add 0.3. A fade from zero would be at 0.3.
        Assert.Equal(0.8, stage.MusicSource.Volume, 0.02);
    }
}
