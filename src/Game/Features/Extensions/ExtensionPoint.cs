/*
 * Marks one piece of land for sale with a ring of stones and passes a click on to the extension
 * manager, if the level allows it. Assigning Extension lays the ring at once, so the stone
 * template, SteppingMultiplier and Inset have to be set before, or UpdateBorders called again. The
 * stones are borrowed from a pool, so RemoveBorderGOs must give them back before the point is
 * destroyed.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>The sign in the middle of land that is for sale, with the stones around it. A click on it begins the purchase.</summary>
public class ExtensionPoint : Component, IClickableSceneObject
{
    private readonly List<SceneObject> borderGOs = [];
    private SceneObject? discountEffect;

    public Template BorderStoneTemplate = null!, DiscountEffectTemplate = null!;

    /// <summary>The stones stand twice as many cells apart.</summary>
    public int SteppingMultiplier { get; set; } = 1;

    /// <summary>So many cells inside the edge.</summary>
    public int Inset { get; set; }

    public IParkExtension Extension
    {
        get;
        set
        {
            field = value;
            UpdateBorders();
        }
    } = null!;

    private static IExtensionManager Extensions => ServiceLocator.GetService<IExtensionManager>();
    private static IGameObjectPool Pool => ServiceLocator.GetService<IGameObjectPool>();
    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public void OnClicked() => ExtendPark();
    public void OnPointerEnter() { }
    public void OnPointerExit() { }

    public void ExtendPark()
    {
        if (MayUnlock()) Extensions.ShowParkExtensionPopup(Extension);
    }

    /// <summary>A player who lacks only the level is told so.</summary>
    public bool MayUnlock()
    {
        if (!Extensions.Enabled) return false;
        if (ServiceLocator.GetService<IUserLevelProvider>().Level!.Level >= Extension.Level) return true;

        Bus.Show(new ShowTextMessage(
            this, Loca.Get("extension_locked_level_content", "level", $"{Extension.Level}"), Loca.Get("extension_locked_level_title"), ""));
        return false;
    }

    /// <summary>
    /// Repeated calls keep the effect that is there instead of stacking another. HideDiscountEffect
    /// empties the field, so that the next call can create one anew.
    /// </summary>
    public void ShowDiscountEffect() =>
        discountEffect ??= DiscountEffectTemplate.Create(Object, static effect => effect.Transform.LocalPosition = new(0, 1.5f, 0));

    public void HideDiscountEffect()
    {
        discountEffect?.Destroy();
        discountEffect = null;
    }

    public void UpdateBorders()
    {
        // Without this, a second call would lay a new ring over the old one.
        RemoveBorderGOs(final: false);
        // SteppingMultiplier must be at least 1, as a step of 0 would keep the loops below from
        // ending. With 1 and a front edge from 10 to 20, stones stand at 10, 12, 14, 16 and 18,
        // and the one at 18 is the last because 18 + 2 reaches the edge.
        var (area, step, pool) = (Extension.Area, 2 * SteppingMultiplier, Pool);
        var (left, front, right, back) = (area.X + Inset, area.Y + Inset, area.X2 - Inset, area.Y2 - Inset);
        for (var x = left; x < right; x += step)
        {
            AddBorderStone(pool, x, 0, front, x + step >= right, 0);
            // The far edges lie just past the land, so the row stands one cell before: with back
            // at 20, on 19.
            AddBorderStone(pool, x, 0, back - 1, x + step >= right, 0);
        }
        // The sides begin one cell behind the front row, which has its own stone at the left
        // corner. The turn by -90 makes connections that lead along x run along z.
        for (var z = front + 1; z < back; z += step)
        {
            AddBorderStone(pool, left, 0, z, z + step >= back, -90);
            AddBorderStone(pool, right - 1, 0, z, z + step >= back, -90);
        }
    }

    /// <summary>The last one of a row is joined to nothing. None stands in the way of visitors.</summary>
    public void AddBorderStone(IGameObjectPool pool, float x, float y, float z, bool last, float rotation)
    {
        if (GroundDataProvider.At(Cell.GetCell((int)x, (int)z)).Any()) return;
        var stone = pool.GetPrefabInstance($"{Object.Name} stone", BorderStoneTemplate);
        stone.MoveTo(Object, keepPlace: false);
        stone.Transform.Position = new(x, y, z);
        // Both are set each time, since a stone from the pool may still be joined and turned as
        // its last use left it.
        if (stone.Find<BorderStone>()?.Connection is { } connection) (connection.ActiveSelf, connection.Transform.Yaw) = (!last, rotation);
        borderGOs.Add(stone);
    }

    /// <param name="final">The land has been bought, and they go in a puff.</param>
    public void RemoveBorderGOs(bool final)
    {
        foreach (var stone in borderGOs)
        {
            // Read before the stone goes back, as from then on it belongs to the pool and may be
            // used elsewhere.
            var place = stone.Transform.Position;
            Pool.ReturnPrefabInstanceToPool(stone);
            if (!final) continue;
            Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(place, Vector3.Zero, "extension_point_remove_effect")));
        }
        // With the list empty, a further call does nothing and no stone is returned twice.
        borderGOs.Clear();
    }
}
