using System.Globalization;
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>Orders in which the members of a group can be put.</summary>
public static class Sorting
{
    public static int SortByName(SceneObject one, SceneObject other) =>
        CultureInfo.CurrentCulture.CompareInfo.Compare(one.Name, other.Name, CompareOptions.StringSort);

    /// <summary>From left to right.</summary>
    public static int SortHorizontal(SceneObject one, SceneObject other) => PlaceOf(one).X.CompareTo(PlaceOf(other).X);

    /// <summary>From the top down.</summary>
    public static int SortVertical(SceneObject one, SceneObject other) => PlaceOf(other).Y.CompareTo(PlaceOf(one).Y);

    /// <summary>An element stands where the layout has put it.</summary>
    private static Vector2 PlaceOf(SceneObject thing) => thing.Find<Element>() is { } element
        ? WorldGUIUtils.ToScreenPoint(element)
        : new(thing.Transform.LocalPosition.X, thing.Transform.LocalPosition.Y);
}
