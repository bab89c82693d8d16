using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Donations;

/// <summary>Tells how much more a donation counts, and leads to where one can give something.</summary>
public sealed class GuildDonationEventWindow : EventWindow<GuildDonationEventWindowAction>
{
    public Text BonusText = null!;

    protected override GuildDonationEvent Event => WindowAction!.Template;

    /// <summary>A player without a guild is led to one, or to the house that he needs for that.</summary>
    [Operation]
    public void ShowDonations()
    {
        var guilds = Services.GetService<IGuildManager>();
        if (guilds.Guild is not null) guilds.GetDonationManager().ShowWindow();
        else if (HasGuildHouse) Bus.Publish(new Navigate(this, typeof(GuildApplicantInvitesWindow)));
        else Services.GetService<IShopManager>().OpenShop(ShopWindowAction.At(BuildingType.GUILD));
    }

    protected override void Init()
    {
        base.Init();
        BonusText.Content = Loca.Get("guild_donation_event_bonus_percent", "bonus", $"{Event.BonusPercent}");
    }

    private bool HasGuildHouse => Services.GetService<IInstanceManager>().Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
        .Any(static thing => thing.GetModule<BuildingDataProvider>() is { UnderConstruction: false, BuildingType.TypeString: "guild" });
}
