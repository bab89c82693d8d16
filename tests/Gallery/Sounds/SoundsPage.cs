/*
 * Lists the names in the SoundBook as buttons below a WaveView and plays them through one shared
 * source. A click leads to Choose, which stops the sound if it is already playing, or else makes
 * the new one on a worker thread and posts it back to the main thread for Play. The last name
 * chosen is kept in a field, so that a sound finished too late is dropped.
 */
using Halvorn.Engine.Audio;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Gallery.Sounds;

/// <summary>All sounds by name. A click plays one, another click on the same one ends it.</summary>
public sealed class SoundsPage : IPage
{
    /// <summary>Leaves room for the list of pages.</summary>
    private const float Left = 168;

    private readonly SoundBook book = new("sounds");
    private AudioSource source = null!;
    private string wanted = "";

    public void Open(Host host, SceneObject root)
    {
        // Has to exist before the end of Open, where the first sound is played.
        source = root.Add(new AudioSource());
        var canvas = root.Add(new CanvasRoot()).Object;
        var ground = canvas.Create("Ground").Add(new Panel { Style = PanelStyle.Plain(Theme.Colours.CreamDeep), Edges = default });
        ground.Padding = new(Left, 16, 16, 16);
        var page = ground.Object.Create("Page").Add(new Column { Gap = Theme.Space.Medium }).Object;
        page.Create("Wave").Add(new WaveView { Size = new(float.NaN, 136) });
        var list = page.Create("Scroll").Add(new ScrollView { Grow = 1 }).Object.Create("Names").Add(new Column { Gap = Theme.Space.Medium }).Object;
        Add(list, "Effects", book.Effects.Keys);
        Add(list, "Surroundings", book.Surroundings.Keys);
        Add(list, "Music", book.Music.Keys);
        // Made right here and not through Choose, so opening the page waits for it.
        Play(book.Make("level_up")!);
    }

    /// <summary>
    /// Adds a title and a grid of five columns. Each handler keeps the name of its own button, as
    /// every round of the loop has a new variable.
    /// </summary>
    private void Add(SceneObject list, string title, IEnumerable<string> names)
    {
        list.Create(title).Add(new Text { Content = title, Style = Theme.Texts.Strong });
        var grid = list.Create("Buttons").Add(new Grid { Columns = 5, Gap = Theme.Space.Small, Cell = new(float.NaN, 36) }).Object;
        foreach (var name in names)
            grid.Create(name).Add(new Button { Label = name, Style = Theme.Tones.Cream }).Clicked += () => Choose(name);
    }

    private void Choose(string name)
    {
        // A sound that has ended by itself no longer counts as playing, so a click on it starts it
        // again.
        if (source.Playing && source.Sound?.Name == name)
        {
            source.Stop();
            return;
        }
        wanted = name;
        // Fetched before the task starts, so the worker does not have to reach into the world.
        var main = source.World.System<MainThread>();
        // Making a sound can take long, and on this thread it would hold up the window until it
        // was done.
        Task.Run(() =>
        {
            var sound = book.Make(name)!;
            main.Post(() =>
            {
                // Music takes a moment, in which another sound may have been chosen.
                if (wanted == name) Play(sound);
            });
        });
    }

    /// <summary>
    /// Whether it repeats is up to the sound; both are set before playing starts.
    /// </summary>
    private void Play(Sound sound)
    {
        (source.Sound, source.Loop) = (sound, sound.Loops);
        source.Play();
    }
}
