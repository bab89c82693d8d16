using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>Founds a guild.</summary>
public sealed class GuildCreationWindow : GuildBaseWindow
{
    private IGuildManager guilds = null!;

    public TextField GuildName = null!;
    public Dropdown LanguageDropdown = null!;
    public SceneObject WaitingForServerInfo = null!;
    public PriceDisplayConfig PriceDisplay = null!;

    [Operation]
    public void CreateGuild() =>
        guilds.CreateGuild(LanguageDropdown.ChosenLanguage(), GuildName.Value.Trim(), Currency.Premium, OnPaymentResult);

    [Operation]
    public void OnNameChanged() =>
        PriceDisplay.Object.Find<PriceButton>()!.Interactable = !WaitingForServerInfo.ActiveSelf && GuildTexts.IsName(GuildName.Value.Trim());

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        GuildName.Limit = GuildTexts.LongestName;
        LanguageDropdown.OfferLanguages();
    }

    protected override void Init()
    {
        base.Init();
        PriceDisplay.Price = CreateGuildRequest.CalcPrice(Currency.Premium);
        ListenTo<GuildCreatedMessage>(_ => Bus.Publish(new Navigate(this, typeof(GuildOverviewWindow))));
        ListenTo<GuildCreationFailedMessage>(OnGuildCreationFailed);
        Wait(false);
    }

    private void OnPaymentResult(bool paid) => Wait(paid);

    private void OnGuildCreationFailed(GuildCreationFailedMessage message)
    {
        ShowPopup(Loca.Get($"popup_guild_creation_failed_{message.Reason}"), Loca.Get("popup_guild_creation_failed_title"), Icons.ATTENTION);
        Wait(false);
    }

    private void Wait(bool waiting)
    {
        WaitingForServerInfo.ActiveSelf = waiting;
        OnNameChanged();
    }
}
