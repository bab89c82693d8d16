/*
 * Draws two texts on a canvas of its own over the game. OnStart builds the canvas and listens to
 * the lazy batch, OnUpdate rewrites the facts every frame, and each execution of the batch starts
 * a routine that shows a notice for a while.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Users;
using SkiaSharp;

namespace Halvorn.Fennic.Debug;

/// <summary>Writes over the game which version, server and player it is, how fast it runs, and when it talks to the server.</summary>
public sealed class ExtendedDebugInfo : Component
{
    private const float FPS_TICK = 0.5f, NoticeTime = 2;
    private const int Front = 40000;

    private readonly List<string> batchSend = [];
    private Text facts = null!, notices = null!;
    private string fpsAverage = "";
    private float currentTick;
    private int frameCount;

    protected override void OnStart()
    {
        var canvas = Object.Create("Debug").Add(new CanvasRoot { Order = Front, BlocksPointer = false });
        facts = canvas.Object.Create("Facts").Add(NewText(Spot.Left));
        notices = canvas.Object.Create("Notices").Add(NewText(Spot.Centre));
        // The batch can execute when this component no longer runs; the check keeps a routine from
        // starting then.
        ServiceLocator.GetService<IBatchManager>().LazyBatch.ExecutionDelegate += (_, _) =>
        {
            if (Running) StartRoutine(TellOfBatch());
        };
    }

    /// <summary>
    /// The parent of the facts is the "Debug" object, so both texts go with it. The facts are still
    /// null if OnStart never ran.
    /// </summary>
    protected override void OnDestroy() => facts?.Object.Parent?.Destroy();

    protected override void OnUpdate(float seconds)
    {
        frameCount++;
        currentTick += World.Clock.RealDelta;
        if (currentTick >= FPS_TICK)
        {
            // Frames are divided by the nominal tick: 30 frames counted give 60 fps.
            fpsAverage = $"{frameCount / FPS_TICK} fps ({FPS_TICK}s average)";
            (currentTick, frameCount) = (0, 0);
        }
        facts.Content = $"""
            Version {Bootstrap.GameVersion}
            Server:{Bootstrap.ServerIp}
            User: {ServiceLocator.GetService<IUserManager>().User?.Id}
            {1 / World.Clock.SmoothDelta:F2} fps(realtime)
            {fpsAverage}
            """;
    }

    private IEnumerator TellOfBatch()
    {
        batchSend.Add("sending batch");
        notices.Content = string.Join('\n', batchSend);
        yield return Wait.Seconds(NoticeTime);
        // Each notice lasts equally long, so the oldest, at the front, is the one that ends.
        // Batches one second apart show two lines for a second.
        batchSend.RemoveAt(0);
        notices.Content = string.Join('\n', batchSend);
    }

    private static Text NewText(Spot at) => new()
    {
        Edges = new(8), At = at, Lines = 0, Rich = false,
        Style = Theme.Texts.Small with { Colour = SKColors.White, Rim = Theme.Colours.Ink },
    };
}
