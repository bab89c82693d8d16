using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>One of the animals that can stand for the player.</summary>
public sealed class ProfilePictureViewModel : ViewModelBehavior
{
    public Image ProfileImage = null!;
    public Spinner Loading = null!;

    /// <summary>The name of its icon.</summary>
    public string ProfilePicture
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Show(null);
            Services.GetService<AtlasLoader>().GetSpriteAsync(value, sprite =>
            {
                // Meanwhile the player may have turned to another page.
                if (ProfilePicture == value) Show(sprite);
            });
        }
    } = "";

    /// <summary>The name of the chosen one.</summary>
    public string? CurrentPictureId { set => Object.Find<Card>()!.Chosen = value == ProfilePicture; }

    [Operation]
    public void OnClick() => Object.Call(nameof(FavoriteAnimalSelection.OnPictureSelected), this);

    private void Show(Sprite? picture) =>
        (ProfileImage.Sprite, Loading.Object.ActiveSelf) = (picture, picture is null);
}
