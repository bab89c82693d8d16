/*
 * Tests which clip SoundManager plays for a name, on which source, and how long it waits for a
 * clip that is missing. SoundStage gives it two default sources, and its Playing text names the
 * clip on each, with "-" for a silent one. Clips last one second and come in through Arrive,
 * before or after the request depending on the test.
 */
namespace Halvorn.Tests.Game.Audio;

public sealed class SoundManagerTests
{
    /// <summary>
    /// "coin" is defined twice and "roar" is shared by two names, to test doubled names and shared
    /// clips.
    /// </summary>
    private const string Manifest = """
        <sound name="coin" resourcepack="effects"/>
        <sound name="coin" path="other" resourcepack="effects"/>
        <sound name="lion" path="roar" resourcepack="animals"/>
        <sound name="tiger" path="roar" resourcepack="animals"/>
        """;

    private readonly SoundStage stage = new(Manifest);

    /// <summary>
    /// "other" has arrived too, so it could be heard if the second definition won. A clip name
    /// works as well as a sound name, and "Coin" finds nothing because case counts.
    /// </summary>
    [Theory]
    [InlineData("coin", "coin -")]
    [InlineData("lion", "roar -")]
    [InlineData("roar", "roar -")]
    [InlineData("Coin", "- -")]
    public void The_first_definition_of_a_name_says_what_is_heard(string name, string playing)
    {
        stage.Arrive("coin", "other", "roar");
        stage.Sounds.PlaySound(name);
        Assert.Equal(playing, stage.Playing);
    }

    /// <summary>
    /// With 0.5 seconds allowed, a clip after 0.4 is heard and one after 0.6 is not. Zero accepts
    /// no wait, and infinity has no end.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.4, "roar -")]
    [InlineData(0.5f, 0.6, "- -")]
    [InlineData(0, 0.1, "- -")]
    [InlineData(float.PositiveInfinity, 5, "roar -")]
    public void A_sound_waits_for_its_clip_for_as_long_as_it_may(float maxDelay, double arrival, string playing)
    {
        stage.Sounds.PlaySound("lion", maxDelay);
        // The request itself asks for the pack, before the clip is there.
        Assert.Equal(["animals"], stage.Loaded);
        stage.Wait(arrival);
        stage.Arrive("roar");
        Assert.Equal(playing, stage.Playing);
    }

    /// <summary>
    /// The three requests without a source become one sound, while the one that names the music
    /// source is served on its own.
    /// </summary>
    [Fact]
    public void Many_requests_for_a_missing_clip_are_heard_once()
    {
        for (var i = 0; i < 3; i++) stage.Sounds.PlaySound("coin");
        stage.Sounds.PlaySound("coin", stage.MusicSource);
        stage.Arrive("coin");
        Assert.Equal("coin -", stage.Playing);
        Assert.True(stage.MusicSource.IsPlaying);
    }

    [Fact]
    public void What_happens_many_times_at_once_is_heard_once()
    {
        stage.Arrive("coin", "roar");
        for (var i = 0; i < 3; i++) stage.Sounds.PlaySound("coin");
        Assert.Equal("coin -", stage.Playing);
        // After 0.1 seconds the first coin still sounds, so the next one goes to the second
        // source.
        stage.Wait(0.1);
        stage.Sounds.PlaySound("coin");
        Assert.Equal("coin coin", stage.Playing);
    }

    [Fact]
    public void Busy_sources_are_interrupted_only_by_those_who_ask_for_it()
    {
        stage.Arrive("coin", "roar");
        // The flag lifts the rule that equal sounds at once are heard once, so both sources are
        // filled.
        for (var i = 0; i < 3; i++) stage.Sounds.PlaySound("coin", ignoreAlreadyPlaying: true);
        Assert.Equal("coin coin", stage.Playing);

        // A named source that is busy is left alone; with ignoreAlreadyPlaying the same request
        // replaces what it plays.
        stage.Sounds.PlaySound("lion", stage.Sources[1]);
        Assert.Equal("coin coin", stage.Playing);
        stage.Sounds.PlaySound("lion", stage.Sources[1], ignoreAlreadyPlaying: true, loop: true);
        Assert.Equal("coin roar", stage.Playing);

        // Longer than a clip: the coin has ended, and the looped roar goes on. It is then stopped
        // by its clip name, though it was started as "lion".
        stage.Wait(1.2);
        Assert.Equal("- roar", stage.Playing);
        stage.Sounds.StopSound("roar");
        Assert.Equal("- -", stage.Playing);
    }

    [Fact]
    public void A_sound_can_not_begin_in_the_past() =>
        Assert.Equal("maxDelay", Assert.Throws<ArgumentOutOfRangeException>(() => stage.Sounds.PlaySound("coin", -1)).ParamName);
}
