/*
 * Lists the avatars that the settings manager offers and tracks the player's choice in one field.
 * Init starts it from the stored id, a click changes only the field and the marks on the pictures,
 * and Save alone writes it to the settings.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Offers the animals that can stand for the player.</summary>
public sealed class FavoriteAnimalSelection : ViewModelBehavior
{
    private ISettingsManager settings = null!;
    private SwipeListContentProvider<ProfilePictureViewModel, string> pictures = null!;
    private string? selected;

    public SwipeListConfig SwipeListConfig = null!;

    [Operation]
    public void OnPictureSelected(ProfilePictureViewModel picture)
    {
        selected = picture.ProfilePicture;
        foreach (var other in pictures.GetComponents()) other.CurrentPictureId = selected;
    }

    public void Save()
    {
        // If nothing was clicked, this is still the id that Init read.
        settings.Settings.AvatarId = selected;
        settings.SaveSettings(settings.Settings);
    }

    protected override void registerServices()
    {
        base.registerServices();
        settings = Services.GetService<ISettingsManager>();
    }

    protected override void Init()
    {
        base.Init();
        selected = settings.Settings.AvatarId;
        // The callback reads the field when it runs, so a picture filled after a click gets the
        // new choice.
        pictures = SwipeListConfig.Show(settings.GetAvatars(), (ProfilePictureViewModel view, string picture) =>
            (view.ProfilePicture, view.CurrentPictureId) = (picture, selected));
        pictures.JumpToItem(picture => picture == selected);
    }
}
