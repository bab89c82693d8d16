/*
 * Plays short made-up sounds through the mixer without a sound device and judges the samples that
 * come out: how far one is from the next, how strong they are on either side, when they fall
 * silent. A test lets Ear start a source, changes something and then hears some more, since a
 * change only shows in what is mixed after it. The last test counts allocated memory instead.
 * xUnit makes a new instance for each case, so no test hears what another has played.
 */
using System.Numerics;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Audio.Synthesis;
using Halvorn.Engine.Rendering;

namespace Halvorn.Tests.Engine.Audio;

public sealed class MixerTests
{
    private readonly Ear ear = new();

    [Theory]
    [InlineData("nothing")]
    [InlineData("stop")]
    [InlineData("another sound")]
    [InlineData("volume")]
    [InlineData("group")]
    [InlineData("side")]
    [InlineData("pause")]
    [InlineData("destroy")]
    public void Nothing_that_happens_to_a_sound_is_heard_as_a_click(string change)
    {
        var source = ear.Play(Ear.Tone());
        var before = ear.Hear(0.25f).Left;
        Change();
        var after = ear.Hear(0.25f).Left;

        // The wave's own steepest step, and a little for the change.
        var steepest = 0.2f * MathF.Tau * 440 / 44100 + 0.001f;
        // The 0 in front pairs each sample with the one before it and makes the start count too:
        // the tone begins at 0.2, so without a fade its first step alone would be far over the
        // limit of about 0.0135.
        var steps = before.Concat(after).Prepend(0).Zip([.. before, .. after], (sample, next) => MathF.Abs(next - sample));
        // The lower limit fails a mixer that gives only silence, whose steps are all 0.
        Assert.InRange(steps.Max(), steepest / 2, steepest);

        // "nothing" has no case here, so the untouched tone is held to the same limit.
        void Change()
        {
            switch (change)
            {
                case "stop": source.Stop(); break;
                case "another sound":
                    source.Sound = Ear.Tone(hertz: 220);
                    source.Play();
                    break;
                case "volume": source.Volume = 0; break;
                case "group": ear.Mixer.Effects.Volume = MixerGroup.Silent; break;
                case "side": source.Pan = 1; break;
                case "pause": ear.Mixer.Paused = true; break;
                case "destroy": source.Object.Destroy(); break;
            }
        }
    }

    [Fact]
    public void A_group_is_as_loud_as_it_and_those_above_say()
    {
        var source = ear.Play(Ear.Tone());
        var mixer = ear.Mixer;
        Assert.Equal(0.2f, ear.Strength().Left, 0.001f);

        (mixer.Master.Volume, mixer.Effects.Volume) = (-6, -14);
        // Decibels add up along the groups: -6 - 14 = -20, a tenth of 0.2.
        Assert.Equal(0.02f, ear.Strength().Left, 0.001f);

        mixer.Surroundings.Volume = 20;
        source.Group = mixer.Surroundings;
        source.Play();
        // Surroundings lies below Effects, so all three count: -6 - 14 + 20 = 0, the full 0.2
        // again.
        Assert.Equal(0.2f, ear.Strength().Left, 0.001f);

        mixer.Master.Volume = MixerGroup.Silent;
        Assert.Equal(0, ear.Strength().Left);
    }

    [Fact]
    public void A_sound_ends_by_itself_and_waits_while_all_is_paused()
    {
        var source = ear.Play(Ear.Tone(), loop: false);
        ear.Hear(0.05f);
        ear.Mixer.Paused = true;
        ear.Hear(0.3f);
        // The pause outlasts the whole tone of 0.1 s, so a source that went on counting would have
        // ended.
        Assert.True(source.Playing);
        Assert.Equal(0, ear.Strength().Left);

        ear.Mixer.Paused = false;
        Assert.NotEqual(0, ear.Hear(0.03f).Left.Max());
        ear.Hear(0.1f);
        Assert.False(source.Playing);
        Assert.Equal(0, ear.Strength().Left);
    }

    [Fact]
    public void What_is_far_away_is_quiet_and_comes_from_its_side()
    {
        ear.World.Create("camera").Add<CameraView>();
        var source = ear.Play(Ear.Tone());
        source.Reach = 40;
        source.Transform.Position = new Vector3(12, 0, 16);
        var (left, right) = ear.Strength();
        // The distance is 20 of a reach of 40, which halves 0.2 to 0.1. The right keeps all of it,
        // the left 1 - 12/20 = 0.4 of it.
        Assert.Equal((0.04f, 0.1f), (MathF.Round(left, 3), MathF.Round(right, 3)));

        source.Transform.Position = new Vector3(0, 0, 41);
        Assert.Equal((0, 0), ear.Strength());
    }

    [Fact]
    public void A_sound_waits_silently_for_a_slow_disk_and_goes_on_where_it_was()
    {
        using var disk = new SlowDisk();
        float[] swell = [.. Enumerable.Range(0, Clip.Rate).Select(static i => 0.2f * MathF.Sin(MathF.PI * i / Clip.Rate))];
        new Sound("swell", new Clip(swell, swell)).Write(disk);
        disk.Position = 0;
        var sound = Sound.Read("swell", disk);

        disk.Halt();
        var source = ear.Play(sound, loop: false);
        // Reads block until GoOn, so the mixer must not wait for them here.
        Assert.Equal(0, ear.Hear(0.2f, patiently: false).Left.Max());
        disk.GoOn();
        var heard = ear.Hear(0.1f).Left.ToList();
        disk.Halt();
        heard.AddRange(ear.Hear(1, patiently: false).Left);
        // What was read ahead has run out within this second: silence, but not the end.
        Assert.Equal((0, true), (heard[^1], source.Playing));
        disk.GoOn();
        heard.AddRange(ear.Hear(1).Left);

        Assert.False(source.Playing);
        // Lost samples would make this count too small, repeated ones too large.
        Assert.InRange(heard.Count(static sample => sample != 0), swell.Length - 10, swell.Length);
        Assert.InRange(heard.Zip(heard.Skip(1), static (sample, next) => MathF.Abs(next - sample)).Max(), 0, 0.001f);
    }

    [Fact]
    public void Playing_leaves_no_garbage()
    {
        var source = ear.Play(Ear.Tone());
        // Record adds to growing lists, which would count as garbage.
        ear.Stop();
        ear.Mixer.Pass(0.1f);
        // While one sound dies away, the next one is read already.
        source.Play();
        ear.Mixer.Pass(0.1f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        source.Play();
        ear.Mixer.Pass(0.5f);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
