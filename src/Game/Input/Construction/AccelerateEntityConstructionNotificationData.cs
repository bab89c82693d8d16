/*
 * Carries the chosen site to the popup along with its title and text, and has the base class told
 * to check the balance.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>Which site the player wants finished sooner.</summary>
public sealed class AccelerateEntityConstructionNotificationData : StandardNotificationData
{
    public AccelerateEntityConstructionNotificationData(EntityConstructionModule site) : base(checkForSufficientBalance: true)
    {
        EntityConstructionModule = site;
        (Title, Content) = (Loca.Get("popup_accelerate_entity_title"), Loca.Get("popup_accelerate_entity_text"));
    }

    /// <summary>
    /// Read when the popup is filled and again when the player chooses.
    /// </summary>
    public EntityConstructionModule EntityConstructionModule { get; }
}
