/*
 * Turns each message into a text made from the template that bears the name of the message's type,
 * under one of two containers. The text fades and destroys itself, so no reference to it is kept
 * here.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.FadingTexts;

/// <summary>Shows each <see cref="ShowFadingTextMessage"/> where it belongs.</summary>
public sealed class FadingTextWidget : ViewModelBehavior
{
    public SceneObject Container = null!, OverlayContainer = null!;

    protected override void Init() => ListenTo<ShowFadingTextMessage>(Show);

    private void Show(ShowFadingTextMessage message)
    {
        var name = message.FadingTextType.Name;
        var file = $"fadingtexts/{name}";
        // For typeof(FadingText) the file is "fadingtexts/FadingText"; a kind without its file
        // throws before anything is created.
        if (!Template.Exists(file)) throw new FileNotFoundException($"Could not find prefab for fading text '{name}'");

        var container = message.SortLayer is FadingTextSortLayer.Overlay ? OverlayContainer : Container;
        var text = Template.Load(file).Create(container).Find<FadingText>()!;
        (text as FadingTextDynamic)?.ChooseIcon(message.Icon);
        text.Label.Content = message.Text;
        text.StartTween(message.Delay, message.Duration);
    }
}
