using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>The animals in the warehouse that the player may want to part with.</summary>
public class SellAnimalNotificationData(IUserProduct product) : BaseNotificationData
{
    public IUserProduct Product => product;

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance | WindowMode.ShowAdvisor;
}
