/*
 * Publishes two fading texts on the bus and follows them from appearing in their layer's container
 * to being removed.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.FadingTexts;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class FadingTextTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void Text_stays_fades_and_goes()
    {
        Classes.Add(typeof(ViewModelBehavior).Assembly);
        var layers = screen.Add(new Column());
        var widget = layers.Object.Add(new FadingTextWidget
        {
            Container = layers.Object.Create("Ingame"), OverlayContainer = layers.Object.Create("Overlay"),
        });

        // Stays 1.5 seconds and fades for 0.5; the second message below stays 0 and fades for 0.1,
        // in the other container.
        screen.Bus.Publish(new ShowFadingTextMessage(this, "3 of 5", 1.5f, 0.5f, FadingTextSortLayer.Ingame));
        screen.Bus.Publish(new ShowFadingTextMessage(
            this, typeof(FadingTextDynamic), "Hired", 0, 0.1f, FadingTextSortLayer.Overlay, "icon_employee"));
        var text = Assert.Single(widget.Container.Children).Find<FadingText>()!;
        Assert.Equal("3 of 5", text.Label.Content);
        Assert.NotNull(Assert.Single(widget.OverlayContainer.Children).Find<FadingTextDynamic>()!.IconImage.Sprite);

        screen.Wait(1.4);
        Assert.Equal(1, text.Object.Find<Element>()!.Alpha);
        // At 1.75 seconds half of the fade is over, so alpha is near 0.5.
        screen.Wait(0.35);
        Assert.InRange(text.Object.Find<Element>()!.Alpha, 0.4f, 0.7f);
        // 2.15 seconds is past the end at 2, and the text is gone from its container.
        screen.Wait(0.4);
        Assert.Empty(widget.Container.Children);
        Assert.Empty(widget.OverlayContainer.Children);
    }

    public void Dispose() => screen.Dispose();
}
