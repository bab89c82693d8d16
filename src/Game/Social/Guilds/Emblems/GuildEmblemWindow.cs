using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using SkiaSharp;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>
/// Designs the emblem of the guild: a shape, a sign and an ornament, each in two colours. All members may try, and the leads can keep what
/// they have made.
/// </summary>
public sealed class GuildEmblemWindow : GuildBaseWindow
{
    private IGuildManager guilds = null!;
    private VOEmblemInfo? draft;

    /// <summary>What the kept emblem looked like when the draft began.</summary>
    private string? kept;

    private EmblemPartType shown;

    public EmblemViewModel Emblem = null!;
    public SwipeListConfig PartsList = null!;
    public SceneObject BaseColorGroup = null!, IconOverlayColorGroup = null!, WaitingForServer = null!, OnlyLeads = null!;
    public ColourPicker ColorPickerControl = null!;
    public Tooltip ColorPickerBubble = null!;
    public Button SaveButton = null!, RevertButton = null!;
    public EmblemColorButton BasePrimary = null!, BaseSecondary = null!, BaseBgPrimary = null!, BaseBgSecondary = null!;
    public EmblemColorButton CommonPrimary = null!, CommonSecondary = null!;
    public Tab BasePartTab = null!;
    public GuildNavBar NavBar = null!;

    private IGuildEmblemManager Emblems => guilds.GetEmblemManager();

    private bool MayKeep => guilds.Guild is not null && guilds.UserMember?.Role.May(GuildDeed.ChangeEmblem) == true;

    private bool HasChanges => draft is not null && draft.Look() != kept;

    private IEnumerable<EmblemColorButton> Pots =>
        [BasePrimary, BaseSecondary, BaseBgPrimary, BaseBgSecondary, CommonPrimary, CommonSecondary];

    [Operation]
    public void ShowTab(EmblemPartType type)
    {
        CloseColours();
        shown = type;
        var isBase = type == EmblemPartType.Base;
        (BaseColorGroup.ActiveSelf, IconOverlayColorGroup.ActiveSelf) = (isBase, !isBase);
        ShowDraft(keepPage: false);
    }

    [Operation]
    public void OnEmblemPartClicked(IGuildEmblemPart part)
    {
        if (draft is null) return;
        PartOf(draft).EmblemId = part.Name;
        if (shown == EmblemPartType.Base) draft.EmblemBaseBg.EmblemId = part.BgName;
        ShowDraft(keepPage: true);
    }

    [Operation]
    public void OnToggleColorSelection(EmblemColorButton pot)
    {
        ColorPickerBubble.Object.ActiveSelf = Pots.Any(static pot => pot.On);
        if (pot.On)
        {
            ColorPickerControl.Colour = pot.Colour;
            ColorPickerBubble.PointAt(pot);
        }
        else ShowDraft(keepPage: true);
    }

    [Operation]
    public void OnColorChanged(SKColor colour)
    {
        if (draft is null || Pots.FirstOrDefault(static pot => pot.On) is not { } pot) return;
        pot.Colour = ColourOf(pot, draft).Color = colour;
        ShowPreview();
    }

    [Operation]
    public void OnSaveClicked() => Bus.Show(new ShowTextMessageYesNo(
        this, Loca.Get("window_guild_emblem_saved_text"), Loca.Get("window_guild_emblem_saved_title"), "icon_save", _ => Save()));

    [Operation]
    public void OnRevertClicked() => Ask(
        "revert", new(Loca.Get("alert_button_yes"), _ =>
        {
            CloseColours();
            TakeOver();
        }),
        new(Loca.Get("alert_button_abort"), null, NotificationButtonType.Negative));

    public override void OnCloseClicked() => LeaveFor(base.OnCloseClicked);

    public override void LeaveFor(Action way)
    {
        if (!HasChanges || !MayKeep) way();
        else Ask(
            "unsaved_leave", new(Loca.Get("window_guild_emblem_btn_leave_save"), _ =>
            {
                Save();
                way();
            }),
            new(Loca.Get("window_guild_emblem_btn_leave_no_save"), _ => way()));
    }

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GuildEmblemChangedMessage>(_ => OnGuildEmblemChanged());
        draft = null;
        WaitingForServer.ActiveSelf = true;
        SaveButton.Object.ActiveSelf = RevertButton.Object.ActiveSelf = MayKeep;
        OnlyLeads.ActiveSelf = !MayKeep;
        BasePartTab.On = true;
        Emblems.RefreshGuildEmblem(serviceCall: true);
    }

    protected override void DeInit()
    {
        base.DeInit();
        CloseColours();
    }

    private void CloseColours()
    {
        foreach (var pot in Pots) pot.On = false;
    }

    /// <summary>
    /// The emblem is announced each time that somebody looks at the guild. What the player is trying stays, unless another lead has changed
    /// the one that is kept.
    /// </summary>
    private void OnGuildEmblemChanged()
    {
        if (draft is null || Emblems.Emblem?.Look() != kept) TakeOver();
    }

    private void TakeOver()
    {
        if (Emblems.GetEmblemCopy() is not { } emblem) return;
        (draft, kept) = (emblem, emblem.Look());
        WaitingForServer.ActiveSelf = false;
        ShowDraft(keepPage: true);
    }

    private void ShowDraft(bool keepPage)
    {
        if (draft is null) return;
        foreach (var pot in Pots) pot.Colour = ColourOf(pot, draft).Color;
        var (part, background) = (PartOf(draft), draft.EmblemBaseBg);
        PartsList.Show(
            Emblems.GetGuildEmblemParts().Where(each => each.PartType == shown).OrderBy(static each => each.Name, StringComparer.Ordinal),
            (EmblemPartViewModel view, IGuildEmblemPart each) =>
            {
                view.EmblemPart = each;
                view.SetColor(part);
                view.SetBgColor(background);
                view.SetGlowState(each.Name == part.EmblemId);
            }, keepPage: keepPage);
        ShowPreview();
    }

    private void ShowPreview()
    {
        Emblem.Emblem = draft;
        SaveButton.Interactable = RevertButton.Interactable = HasChanges;
    }

    private VOEmblemPartInfo PartOf(VOEmblemInfo emblem) => shown switch
    {
        EmblemPartType.Base => emblem.EmblemBase,
        EmblemPartType.Icon => emblem.EmblemIcon,
        _ => emblem.EmblemOverlay,
    };

    private VOColour ColourOf(EmblemColorButton pot, VOEmblemInfo emblem)
    {
        var part = pot.IsBaseBg ? emblem.EmblemBaseBg : PartOf(emblem);
        return pot.IsPrimary ? part.PrimaryColour : part.SecondaryColour;
    }

    /// <summary>The guild may have taken the right from him while he was asked.</summary>
    private void Save()
    {
        if (draft is not null && MayKeep) Emblems.SaveEmblemChanges(draft);
    }

    private void Ask(string keys, params NotificationButton[] answers) => Bus.Show(new ShowTextMessage(
        this, Loca.Get($"window_guild_emblem_{keys}_text"), Loca.Get($"window_guild_emblem_{keys}_title"), "icon_revert", answers, _ => NavBar.ShowActiveTab()));
}
