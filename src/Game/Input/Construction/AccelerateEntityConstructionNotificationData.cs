using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>Which site the player wants finished sooner.</summary>
public sealed class AccelerateEntityConstructionNotificationData(EntityConstructionModule site) : StandardNotificationData(true)
{
    public EntityConstructionModule EntityConstructionModule => site;
}
