/*
 * Gives 1 when the guild manager knows a guild of the player, and looks again when a guild is
 * created or received. The guild building has no part in the progress, but it decides where a
 * click leads: to the warehouse or shop, to a notice about waiting, or to the guild window.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Social.Guilds.Founding;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Conditions.Guilds;

/// <summary>The player belongs to a guild.</summary>
public class GuildJoinedCondition : VOTaskCondition
{
    public override bool IsSupported => FindService<IGuildManager>() is not null;

    protected override string IconName => "icon_guild_application";

    public override string GetTaskText() => Say("task_guild_joined_text");

    public override string GetTooltip() => Say("tt_task_guild_joined_text");

    public override void OnClick()
    {
        // A building without the module comes through as null, and the question mark in the search
        // passes over it.
        var house = OwnThings(GameEntityTypeZaz.BUILDINGS).Select(static entity => entity.GetModule<BuildingDataProvider>())
            .FirstOrDefault(static building => building?.BuildingType == BuildingType.GUILD);
        // Null has to be ruled out first, as the next branch reads the house.
        if (house is null) OpenWarehouseOrShop(ProductOf(BuildingType.GUILD));
        else if (!house.UnderConstruction) OpenWindow("GuildApplicantInvitesWindow");
        else
            Show(new ShowTextMessage(
                this, Loca.Get("wait_for_building_guild_text"), Loca.Get("wait_for_building_guild_title"), "icon_alarm_clock"));
    }

    protected override void Init()
    {
        RefreshOn<GuildCreatedMessage>();
        RefreshOn<GuildReceivedMessage>();
    }

    protected override long CalcProgress() => FindService<IGuildManager>()?.Guild is null ? 0 : 1;
}
