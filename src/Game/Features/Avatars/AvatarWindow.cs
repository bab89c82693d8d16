/*
 * Lets the player dress his figure, writing each choice straight into the avatar that
 * IAvatarManager holds and building the preview anew. FilterEquipment lists one piece per group; a
 * click on one leads to StartColorSelection with the colours of that group, and a click on a
 * colour to ColorSelected. That wears it, refuses it or starts a purchase, whose
 * EquipmentUnlockedMessage comes back to the listener in Init. The avatar is sent only in DeInit.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Avatars;
using Halvorn.Fennic.Ui.Kit.Entities;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>The wardrobe of the player's figure, and the animal that stands for him. What he has changed is kept however it closes.</summary>
public sealed class AvatarWindow : BaseWindow
{
    private IAvatarManager avatars = null!;
    /// <summary>
    /// The place being dressed; together with groupId it decides which colours ShowColours lists.
    /// </summary>
    private EquipmentType type;
    /// <summary>
    /// The product worn when the picker opened is kept in "earlier", for CancelColorSelection to
    /// restore.
    /// </summary>
    private string groupId = "", earlier = "";

    public Text PlayerName = null!;
    public SceneObject ColorPicker = null!;
    public SwipeListConfig ColorList = null!, EquipmentList = null!;
    public Tab HairToggle = null!;
    public Switch GenderToggle = null!;
    public FavoriteAnimalSelection AnimalSelection = null!;
    public UIGameEntityView AvatarView = null!;
    public HintViewModel Hint = null!;

    private VOAvatar Avatar => avatars.Avatar;

    [Operation]
    public void OnGenderToggleValueChange()
    {
        Avatar.Gender = Avatar.Gender == Gender.Male ? Gender.Female : Gender.Male;
        UpdateFigure();
    }

    [Operation]
    public void FilterEquipment(SceneObject tab)
    {
        type = tab.Find<EquipmentFilter>()!.EquipmentType;
        // The picker still shows colours for the place chosen before, so it closes when the tab
        // changes.
        ColorPicker.ActiveSelf = false;
        // The colours of a group are separate products; the first of each group stands for them
        // all.
        EquipmentList.Show(
            avatars.Equipment.Where(piece => piece.Type == type).DistinctBy(static piece => piece.GroupId),
            static (EquipmentGroupViewModel view, IEquipmentTemplate piece) => view.Equipment = piece);
    }

    /// <summary>
    /// EquipmentGroupViewModel calls this by its name as text, and EquipmentViewModel does so with
    /// ColorSelected: rename them there too.
    /// </summary>
    [Operation]
    public void StartColorSelection(IEquipmentTemplate piece)
    {
        (type, groupId, earlier) = (piece.Type, piece.GroupId, Avatar[piece.Type]);
        ColorPicker.ActiveSelf = true;
        ShowColours();
    }

    [Operation] public void SelectHairColor() => StartColorSelection(EquipmentType.Hair);

    [Operation] public void SelectSkinColor() => StartColorSelection(EquipmentType.Skin);

    [Operation]
    public void ColorSelected(IEquipmentTemplate piece)
    {
        // A piece that isn't in the shop needs level 0, so it passes the level test and
        // UnlockEquipment then does nothing. If 12 is needed, a player of level 9 sees the popup,
        // unless he owns the piece already.
        var needed = Services.GetService<IShopManager>().GetItem(piece.ProductTemplate.Id, ignorePark: true)?.MinLevel ?? 0;
        if (avatars.HasEquipmentUnlocked($"{piece.ProductTemplate.Id}")) Wear(piece.Type, $"{piece.ProductTemplate.Id}");
        else if (Services.GetService<IUserLevelProvider>().Level!.Level < needed)
            ShowPopup(Loca.Get("shop_level_required_text", "level", $"{needed}"), Loca.Get("shop_level_required_title"), Icons.ATTENTION);
        else avatars.UnlockEquipment(piece);
    }

    [Operation]
    public void CancelColorSelection()
    {
        // A colour is worn as soon as it is clicked, so cancelling must put the earlier product
        // back, while confirming only has to close the picker.
        Wear(type, earlier);
        ColorPicker.ActiveSelf = false;
    }

    [Operation]
    public void ConfirmColorSelection() => ColorPicker.ActiveSelf = false;

    protected override void registerServices()
    {
        base.registerServices();
        avatars = Services.GetService<IAvatarManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // Pictures are taken one after another: these are wanted before those of all the animals.
        foreach (var piece in avatars.Equipment.DistinctBy(static piece => piece.GroupId))
            IconUtils.GetIcon(ProductUtils.GetProductImageName(piece.ProductTemplate));
    }

    protected override void Init()
    {
        base.Init();
        PlayerName.Content = Loca.Get("$username");
        ColorPicker.ActiveSelf = false;
        GenderToggle.Set(Avatar.Gender == Gender.Male);
        // A purchase is settled in a callback, so the piece is worn here and not in ColorSelected.
        // The colours are listed again to show it as owned, on the same page.
        ListenTo<EquipmentUnlockedMessage>(message =>
        {
            ShowColours(keepPage: true);
            Wear(message.Equipment.Type, $"{message.Equipment.ProductTemplate.Id}");
        });
        HairToggle.On = true;
        FilterEquipment(HairToggle.Object);
        UpdateFigure();
    }

    protected override void LateInit()
    {
        base.LateInit();
        Hint.Config = new("avatar_window", Loca.Get("avatar_window_hint"));
        Hint.Refresh();
    }

    protected override void DeInit()
    {
        base.DeInit();
        // If the window's object is already gone, nothing is saved.
        if (!Object.Exists()) return;
        avatars.SaveChanges();
        AnimalSelection.Save();
    }

    /// <summary>The colours of what is worn there, so that nothing but the colour changes.</summary>
    private void StartColorSelection(EquipmentType where)
    {
        // If the worn piece is unknown, the first one for that place opens its colours instead; if
        // there is none, nothing opens.
        var worn = avatars.GetEquipment(Avatar[where]) ?? avatars.Equipment.FirstOrDefault(piece => piece.Type == where);
        if (worn is not null) StartColorSelection(worn);
    }

    private void ShowColours(bool keepPage = false) => ColorList.Show(
        avatars.Equipment.Where(piece => piece.Type == type && piece.GroupId == groupId),
        static (EquipmentViewModel view, IEquipmentTemplate piece) => view.Equipment = piece, keepPage: keepPage);

    private void Wear(EquipmentType where, string product)
    {
        Avatar[where] = product;
        UpdateFigure();
    }

    /// <summary>
    /// A change of the avatar doesn't reach a figure already built, for its id and material are set
    /// in Create. So each change needs a new one.
    /// </summary>
    private void UpdateFigure() => AvatarView.GameEntity = AvatarFigures.Create(Avatar);
}
