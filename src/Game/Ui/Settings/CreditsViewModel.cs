/*
 * Setting Page writes picture, title and text of one credits section in a single step and hides
 * each part whose value is null. A null page hides all three.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Shows a section of the credits.</summary>
public sealed class CreditsViewModel : ViewModelBehavior
{
    public Image CreditsImage = null!;
    public Text CreditsTitle = null!, CreditsText = null!;

    public CreditsPage? Page
    {
        get;
        set
        {
            // An empty title or text isn't null, so its widget stays visible.
            field = value;
            (CreditsImage.Sprite, CreditsImage.Object.ActiveSelf) = (value?.Sprite, value?.Sprite is not null);
            (CreditsTitle.Content, CreditsTitle.Object.ActiveSelf) = (value?.Title ?? "", value?.Title is not null);
            (CreditsText.Content, CreditsText.Object.ActiveSelf) = (value?.Text ?? "", value?.Text is not null);
        }
    }
}
