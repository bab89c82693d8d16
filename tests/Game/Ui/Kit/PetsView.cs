using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Tests.Game.Ui.Kit;

/// <summary>The view model of the lists that the tests use.</summary>
public sealed class PetsView : Component
{
    public SwipeListConfig Pets = null!;
    public SwipeListPager Pager = null!;
    public ListConfig Foods = null!;
}
