using Halvorn.Engine.Audio;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Plays music and surroundings: the old sound fades out before the new one fades in.</summary>
public sealed class FadingAudioSource : AudioSource, IAudioSource
{
    private FadeState fadeState;
    private Sound? nextSound;
    private bool nextLoop;
    private float nextVolume = 1;

    /// <summary>How quiet the old sound has to be before the new one begins.</summary>
    public float FadeOutThreshold { get; set; } = 0.05f;

    /// <summary>How much the volume changes in a second.</summary>
    public float FadeSpeed { get; set; } = 0.05f;

    public float MaxVolume { get; set; } = 1;

    public bool IsPlaying => Playing;
    public string? ClipName => Sound?.Name;

    /// <summary>What is heard as soon as nothing fades out any more.</summary>
    public string? ComingName => (fadeState == FadeState.FadingOut ? nextSound : Sound)?.Name;

    /// <summary>What others ask for. It stays in the group that it was made for.</summary>
    public MixerGroup? MixerGroup { get; set; }

    public void PlaySound(Sound sound, bool loop) => Fade(sound, 1, loop);

    public void StopSound() => base.Stop();

    public void Fade(Sound? sound, float volume, bool loop)
    {
        if (sound is null || sound.Name == ClipName && Playing && fadeState != FadeState.FadingOut) return;
        (nextSound, nextVolume, nextLoop) = (sound, volume, loop);
        if (Playing) fadeState = FadeState.FadingOut;
        else Switch();
    }

    public override void Play()
    {
        fadeState = FadeState.FadingIn;
        base.Play();
    }

    public override void Stop()
    {
        fadeState = FadeState.None;
        base.Stop();
    }

    protected override void OnCreate() => Volume = 0;

    protected override void OnEnable()
    {
        if (Sound is not null) Play();
    }

    protected override void OnUpdate(float seconds)
    {
        switch (fadeState)
        {
            case FadeState.FadingOut when Volume <= FadeOutThreshold:
                Switch();
                break;
            case FadeState.FadingOut:
                Volume = MathF.Max(0, Volume - FadeSpeed * seconds);
                break;
            case FadeState.FadingIn:
                var goal = MathF.Min(nextVolume, MaxVolume);
                Volume = MathF.Min(goal, Volume + FadeSpeed * seconds);
                if (Volume >= goal) fadeState = FadeState.None;
                break;
        }
    }

    private void Switch()
    {
        (Sound, Loop) = (nextSound, nextLoop);
        Play();
    }
}
