using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Stores.Tills;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>The menu of a store: what it sells, for how much, and what is in its till.</summary>
public class StoreContextMenu : TillContextMenu
{
    public Text? Income;
    public ListConfig? Categories;

    public override void Init()
    {
        base.Init();
        var store = Entity.GetModule<StoreModule>()!;
        ShowTill(store.Money, store.MoneyCap);
        Income?.Content = StringUtils.FormatNumber((int)store.MoneyIncrease);
        Categories?.Show<StoreType, StoreTypeViewModel>(store.StoreTemplate.StoreTypes, static (view, type) => view.SetData(type));
    }
}
