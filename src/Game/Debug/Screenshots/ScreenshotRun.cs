using System.Collections;
using System.Diagnostics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Screenshots;

/// <summary>Shows all views of one kind, one after the other, and saves a picture of each.</summary>
public abstract class ScreenshotRun
{
    /// <summary>How long a picture waits for what is still loading. Icons are made in real time, whatever the game's clock says.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>Lists and pictures take some frames to come, however much time passes in each.</summary>
    private const int Frames = 5;

    private readonly string saveFolder;

    /// <summary>That of the step whose pictures are being taken, if it takes them itself.</summary>
    private Routine? own;

    protected ScreenshotRun(string saveFolder)
    {
        this.saveFolder = saveFolder;
        Catalogues = [.. ClassesOf(typeof(ScreenshotCatalogue)).Select(Activator.CreateInstance).Cast<ScreenshotCatalogue>()];
        foreach (var catalogue in Catalogues) catalogue.Run = this;
    }

    /// <summary>Who starts the run puts its routine here. None again when it has come to its end.</summary>
    public Routine? Mainroutine { get; set; }

    /// <summary>Parts of the names of the pictures that are wanted. None stands for all.</summary>
    public IReadOnlyCollection<string> Wanted { get; init; } = [];

    /// <summary>The last picture.</summary>
    public Sprite? Texture { get; private set; }

    /// <summary>One for each class. Those that have no place in the order come last, by their names.</summary>
    public IEnumerable<ScreenshotDebugWrapper> Steps
    {
        get
        {
            var places = Order.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries).Index()
                .ToDictionary(static place => place.Item, static place => place.Index);
            return ClassesOf(Kind).Where(type => Wants(type.Name)).OrderBy(type => places.GetValueOrDefault(type.Name, int.MaxValue))
                .Select(type => SpecialStep(type) ?? new(type));
        }
    }

    /// <summary>The classes that no catalogue has.</summary>
    public IEnumerable<Type> Uncatalogued => ClassesOf(Kind).Where(type => SpecialStep(type) is null);

    /// <summary>What all of its classes are.</summary>
    protected abstract Type Kind { get; }

    /// <summary>Their names, for some build on those before them.</summary>
    protected abstract string Order { get; }

    protected IReadOnlyList<ScreenshotCatalogue> Catalogues { get; }

    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    private static ICoroutineStarter Routines => ServiceLocator.GetService<ICoroutineStarter>();

    /// <summary>The whole run, still to be started.</summary>
    public abstract IEnumerator ScreenShotTestStart();

    public bool Wants(string picture) => Wanted.Count == 0 || Wanted.Any(picture.Contains);

    /// <summary>Starts the routine of a step that takes its own pictures.</summary>
    public Routine Start(IEnumerator routine) => own = Routines.StartCoroutine(routine);

    /// <summary>Waits, and then saves a finished frame.</summary>
    public IEnumerator Shoot(string name, float seconds = 1)
    {
        var first = World.Current.Clock.Frame;
        yield return Wait.Seconds(seconds);
        yield return Wait.Until(() => World.Current.Clock.Frame >= first + Frames);
        yield return AwaitPictures();
        yield return Wait.EndOfFrame;
        MakeScreenshot(name);
    }

    /// <summary>
    /// As long as fewer and fewer pictures are missing, somebody is at work on them. Whether a model is missing can't be seen, so what is
    /// being made gets some time as well.
    /// </summary>
    private static IEnumerator AwaitPictures()
    {
        var (fewest, since) = (int.MaxValue, Stopwatch.GetTimestamp());
        while (World.Current.FindAll<Spinner>().Count() is var missing && (missing > 0 || !Chores.AreDone))
        {
            if (missing < fewest) (fewest, since) = (missing, Stopwatch.GetTimestamp());
            else if (Stopwatch.GetElapsedTime(since) > (missing > 0 ? Patience : Patience / 6)) yield break;
            yield return null;
        }
        // It still has to find its way into the window.
        for (var frame = 0; frame < 2; frame++) yield return null;
    }

    /// <param name="name">May begin with a folder: "Animals/lion".</param>
    public void MakeScreenshot(string name)
    {
        using var screen = World.Current.System<Display>().Picture();
        using var pixels = screen.PeekPixels();
        using var opaque = pixels.WithAlphaType(SKAlphaType.Opaque);
        // Packing harder takes several times as long.
        using var file = opaque.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2))!;
        SafeFile.Write(Path.Combine(saveFolder, $"{name}.png"), file.Span, flush: false);
        Texture = Sprite.Read(name, file.ToArray());
    }

    /// <summary>Lets one catalogue after the other do something that takes frames.</summary>
    protected IEnumerator Each(Func<ScreenshotCatalogue, IEnumerator?> work) =>
        Catalogues.Select(work).OfType<IEnumerator>().GetEnumerator();

    /// <summary>
    /// Gives a step that takes its own pictures the time that it asks for, and more if the machine is slow or somebody speaks first.
    /// </summary>
    protected IEnumerator WaitForOwnPictures(ScreenshotDebugWrapper step)
    {
        yield return Wait.Seconds(step.Seconds);
        while (own is { Done: false })
        {
            ClearScreen();
            yield return Wait.Seconds(1);
        }
        own = null;
    }

    protected void ClearScreen()
    {
        foreach (var catalogue in Catalogues) catalogue.ClearScreen();
    }

    protected void End()
    {
        Routines.StopCoroutine(Mainroutine);
        Mainroutine = null;
    }

    /// <summary>The first step for a class counts.</summary>
    private ScreenshotDebugWrapper? SpecialStep(Type type) =>
        Catalogues.SelectMany(static catalogue => catalogue.Steps).Where(step => step.Type == type).Cast<ScreenshotDebugWrapper?>()
            .FirstOrDefault();

    private static IEnumerable<Type> ClassesOf(Type kind) => typeof(ScreenshotRun).Assembly.GetTypes()
        .Where(type => type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsAssignableTo(kind))
        .OrderBy(static type => type.Name, StringComparer.Ordinal);
}
