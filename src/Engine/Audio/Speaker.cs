/*
 * Plays a mixer through SDL's default playback device. Open starts the audio subsystem, opens a
 * stream with Fill as its callback and sets it going; from then on SDL calls Fill when it needs
 * data. The mixer reaches that static callback through a GC handle, which must therefore outlive
 * the stream.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Halvorn.Engine.Audio.Synthesis;
using Halvorn.Engine.Logging;
using SDL;
using static SDL.SDL3;

namespace Halvorn.Engine.Audio;

/// <summary>The machine's sound device. It asks the mixer for more whenever it runs low.</summary>
internal sealed unsafe class Speaker : IDisposable
{
    private readonly GCHandle mixer;
    private readonly SDL_AudioStream* stream;

    private Speaker(Mixer mixer)
    {
        this.mixer = GCHandle.Alloc(mixer);
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Clip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, GCHandle.ToIntPtr(this.mixer));
    }

    /// <summary>None if the machine has no sound device; the game is silent then.</summary>
    public static Speaker? Open(Mixer mixer)
    {
        HushAlsa();
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var speaker = new Speaker(mixer);
            // A device opened this way starts paused, so nothing is heard until it is resumed.
            if (speaker.stream != null && SDL_ResumeAudioStreamDevice(speaker.stream)) return speaker;
            // Undoes a half-finished start as well: the handle exists by now, even if the stream
            // is null.
            speaker.Dispose();
        }
        Log.Info("This machine has no sound device.");
        return null;
    }

    public void Dispose()
    {
        // The stream goes first, and with it its device and callback. Fill looks up the mixer
        // through the handle, so that may be freed only afterwards.
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        mixer.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint mixer, SDL_AudioStream* stream, int missing, int wanted)
    {
        var source = (Mixer)GCHandle.FromIntPtr(mixer).Target!;
        // Counts bytes, not samples. The mixer gives whole blocks, so the last may exceed the
        // request; SDL keeps the surplus queued.
        while (missing > 0)
        {
            var samples = MemoryMarshal.AsBytes(source.Next());
            fixed (byte* start = samples) SDL_PutAudioStreamData(stream, (nint)start, samples.Length);
            missing -= samples.Length;
        }
    }

    /// <summary>Linux's library for sound cards would fill the terminal with its thoughts on a missing one.</summary>
    private static void HushAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var handle))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)handle)(&Ignore);
    }

    /// <summary>
    /// ALSA passes arguments to its handler. Under cdecl the caller clears them away, so they can
    /// be left out here.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }
}
