/*
 * Checks helpers that fill lists with views, fade elements and colour buttons. The list tests
 * share one parent, the views list, which UpdateUiList itself lengthens and shortens, and the
 * created counter. Make supplies new views, and Seen joins the contents of those still active.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Marvet.Services.ContextMenus.Ui;
using Marvet.Services.Utility;
using SkiaSharp;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class UiExtensionsTests
{
    private readonly Stage stage = new();
    private readonly SceneObject parent;
    private readonly List<Text> views = [];
    private int created;

    public UiExtensionsTests() => parent = stage.World.Create("list");

    [Fact]
    public void Views_are_used_again_and_those_left_over_hidden_or_destroyed()
    {
        Fill(5);
        Fill(3, keep: true);
        Assert.Equal((5, "0 1 2"), (views.Count, Seen()));
        Fill(7, keep: true);
        // Five views were there, two of them hidden; filling seven shows these again and makes
        // just two more, so seven were created in all.
        Assert.Equal((7, "0 1 2 3 4 5 6", 7), (views.Count, Seen(), created));
        Fill(2);
        // Destroyed views leave the parent's children by the next frame.
        stage.Frame();
        Assert.Equal((2, 2), (views.Count, parent.Children.Count));
        parent.DestroyChildren();
        Assert.Empty(parent.Children);

        void Fill(int count, bool keep = false) => UiExtensions.UpdateUiList(
            Make, parent, Enumerable.Range(0, count), views, (view, number) => view.Content = $"{number}", _ => created++, keep, true);
    }

    [Fact]
    public void A_long_list_fills_over_some_frames()
    {
        // The first four views are made as the routine starts, before any frame; then come four
        // more and the last two.
        stage.Host().StartRoutine(UiExtensions.UpdateUiList(
            Make, parent, Enumerable.Range(0, 10), views, renderersPerFrame: 4, (view, _, index) => view.Content = $"{index}"));
        Assert.Equal(4, views.Count);
        stage.Frame();
        Assert.Equal(8, views.Count);
        stage.Frame();
        Assert.Equal(10, views.Count);
    }

    [Fact]
    public void A_second_fade_takes_over_from_the_first()
    {
        var element = parent.Add<Element>();
        var ends = "";
        element.FadeScaling(2, 1, () => ends += "first");
        stage.Frames(4);
        // Shows that the first fade is still under way when the second starts.
        Assert.InRange(element.Transform.LocalScale.X, 1.7f, 1.95f);
        element.FadeScaling(0, 1, () => ends += "second", transparency: 0.5f);
        stage.Frames(9);
        // The first fade's callback is dropped, neither called at the takeover nor later, so ends
        // holds "second" alone.
        Assert.Equal((0, 0.5f, "second"), (element.Transform.LocalScale.X, element.Alpha, ends));
    }

    [Fact]
    public void A_button_takes_shades_of_any_colour()
    {
        var button = new Button();
        button.SetColor(SKColors.Red);
        // The given colour becomes the bottom. The top is lighter, which raises the channels at 0
        // while red stays at 255; the lip is darker.
        Assert.Equal(
            (new SKColor(255, 114, 114), SKColors.Red, new SKColor(178, 0, 0)),
            (button.Style.Top, button.Style.Bottom, button.Style.Lip));
    }

    private static Text Make(SceneObject above) => above.Create("view").Add<Text>();

    private string Seen() => string.Join(' ', views.Where(view => view.Object.ActiveSelf).Select(view => view.Content));
}
