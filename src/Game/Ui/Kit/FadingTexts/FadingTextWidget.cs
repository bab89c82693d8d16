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
        var file = $"fadingtexts/{message.FadingTextType.Name}";
        if (!Template.Exists(file)) throw new FileNotFoundException($"Could not find prefab for fading text '{message.FadingTextType.Name}'");

        var container = message.SortLayer is FadingTextSortLayer.Overlay ? OverlayContainer : Container;
        var text = Template.Load(file).Create(container).Find<FadingText>()!;
        (text as FadingTextDynamic)?.ChooseIcon(message.Icon);
        text.Label.Content = message.Text;
        text.StartTween(message.Delay, message.Duration);
    }
}
