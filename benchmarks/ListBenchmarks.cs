using System.Numerics;
using BenchmarkDotNet.Attributes;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Ui.Kit.Lists;
using SkiaSharp;

namespace Halvorn.Benchmarks;

/// <summary>A frame of a window in which the player goes through 2,000 things, placed and drawn without a graphics card.</summary>
[ShortRunJob, MemoryDiagnoser]
public class ListBenchmarks
{
    private readonly SKSurface picture = SKSurface.Create(new SKImageInfo(1280, 720));
    private readonly CanvasStage stage;
    private readonly SwipeListConfig cards;
    private readonly RowList rows;

    public ListBenchmarks()
    {
        Classes.Add(typeof(SwipeListConfig).Assembly);
        var world = new World(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
        stage = world.System<CanvasStage>();
        var window = Template.Load("benchmarks/Lists").Create(world.Create("canvas"));
        (cards, rows) = (window.FindBelow<SwipeListConfig>()!, window.FindBelow<RowList>()!);
        var (names, icon) = (Enumerable.Range(1, 2000).Select(number => $"Number {number}").ToArray(), IconBook.Find("paw"));
        cards.Show(names, (ProductCard card, string name) => (card.Title, card.Picture) = (name, icon));
        rows.Object.Find<ListConfig>()!.Show(names, (ListRow row, string name) => (row.Title, row.Note) = (name, name));
        Draw();
    }

    /// <summary>Eight cards show other things.</summary>
    [Benchmark]
    public void TurnAPage()
    {
        cards.Page = (cards.Page + 1) % 249;
        cards.StopMovement();
        Draw();
    }

    /// <summary>Eight rows move, and in each ninth frame one of them shows another thing.</summary>
    [Benchmark]
    public void ScrollOn()
    {
        rows.Offset = new Vector2(0, (rows.Offset.Y + 7) % 100_000);
        Draw();
    }

    private void Draw()
    {
        stage.Layout(1280, 720);
        stage.Draw(picture.Canvas);
    }
}
