using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>The animal in the park that the player may want to part with.</summary>
public class SellAnimalFromContextMenuNotificationData(AnimalDataProvider animal, IProductTemplate product) : BaseNotificationData
{
    public AnimalDataProvider Animal => animal;
    public IProductTemplate Product => product;

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance | WindowMode.ShowAdvisor;
}
