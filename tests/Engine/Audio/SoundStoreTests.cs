/*
 * Checks that a sound loaded through the store comes out sample for sample like one made straight
 * from the book.
 */
using Halvorn.Engine.Audio;

namespace Halvorn.Tests.Engine.Audio;

public sealed class SoundStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("atmo_visitors", 30)]
    [InlineData("watering_can", 2)]
    public void What_was_kept_sounds_as_when_it_was_made(string name, float seconds)
    {
        var book = new SoundBook("sounds");
        var made = Hear(book.Make(name)!);
        // Two silent sounds would be equal as well.
        Assert.Contains(made, static sample => sample > 0.01f);
        Assert.Equal(made, Hear(new SoundStore(book, folder).Load(name)!));
        // A second store on the same folder meets what the first one left there.
        Assert.Equal(made, Hear(new SoundStore(book, folder).Load(name)!));

        float[] Hear(Sound sound)
        {
            // A new world each time, so that no earlier sound mixes in.
            var ear = new Ear();
            var source = ear.Play(sound);
            // Between two samples, and past the end into the beginning.
            source.Pitch = 1.3f;
            return ear.Hear(seconds).Left;
        }
    }
}
