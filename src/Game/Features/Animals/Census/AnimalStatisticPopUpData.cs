using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>The species of which the player wants to see how he compares to the others.</summary>
public class AnimalStatisticPopUpData : StandardNotificationData
{
    public AnimalStatisticPopUpData(IProductTemplate animal) : base(checkForSufficientBalance: false) =>
        (AnimalTemplate, Title, AdditionalFlags) = (animal, $"{animal.Id}", PopupFlag.StackPopup);

    public IProductTemplate AnimalTemplate { get; }
}
