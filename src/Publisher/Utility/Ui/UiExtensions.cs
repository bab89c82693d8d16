using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;

namespace Marvet.Services.Utility;

/// <summary>
/// Shows a view for each of some things, with as few new views as possible, and lets elements grow and fade.
/// A template makes a view below an object, as <c>above => template.Create(above).Find&lt;Row&gt;()!</c> does.
/// </summary>
public static class UiExtensions
{
    private static readonly ConditionalWeakTable<Component, Tween> ActiveRoutines = [];

    /// <param name="renderers">The views there are; new ones are added at the end.</param>
    /// <param name="onInitialize">Shows a thing in a view; it is told the number too.</param>
    /// <param name="onCreated">Sets up a new view.</param>
    /// <param name="cacheRenderers">Views that are left over are hidden for another time, instead of destroyed.</param>
    /// <param name="activateCachedRenderers">Hidden views are shown again.</param>
    public static void UpdateUiList<R, T>(
        Func<SceneObject, R> template, SceneObject trParent, IEnumerable<T> datas, List<R> renderers, Action<R, T, int> onInitialize,
        Action<R>? onCreated = null, bool cacheRenderers = false, bool activateCachedRenderers = false) where R : Component
    {
        var count = 0;
        foreach (var item in datas)
            AddToList(template, item, trParent, renderers, count++, onInitialize, onCreated, activateCachedRenderers);
        ClearList(renderers, cacheRenderers, count);
    }

    /// <summary>The same as a routine that spreads the work.</summary>
    public static IEnumerator UpdateUiList<R, T>(
        Func<SceneObject, R> template, SceneObject trParent, IEnumerable<T> datas, List<R> renderers, int renderersPerFrame,
        Action<R, T, int> onInitialize, Action<R>? onCreated = null, bool cacheRenderers = false, bool activateCachedRenderers = false)
        where R : Component
    {
        var count = 0;
        foreach (var item in datas)
        {
            AddToList(template, item, trParent, renderers, count++, onInitialize, onCreated, activateCachedRenderers);
            if (count % renderersPerFrame == 0) yield return Wait.EndOfFrame;
        }
        ClearList(renderers, cacheRenderers, count);
    }

    /// <summary>Shows one thing, in the view of its number or in a new one.</summary>
    public static void AddToList<R, T>(
        Func<SceneObject, R> template, T item, SceneObject trParent, List<R> renderers, int index, Action<R, T, int> onInitialize,
        Action<R>? onCreated = null, bool activateCachedRenderers = true) where R : Component
    {
        R view;
        if (index < renderers.Count)
        {
            view = renderers[index];
            if (activateCachedRenderers) view.Object.ActiveSelf = true;
        }
        else
        {
            renderers.Add(view = template(trParent));
            onCreated?.Invoke(view);
        }
        onInitialize(view, item, index);
    }

    /// <summary>For views that need no number.</summary>
    public static void UpdateUiList<R, T>(
        Func<SceneObject, R> template, SceneObject trParent, IEnumerable<T> datas, List<R> renderers, Action<R, T> onInitialize,
        Action<R>? onCreated = null, bool cacheRenderers = false, bool activateCachedRenderers = false) where R : Component =>
        UpdateUiList(template, trParent, datas, renderers, Unnumbered(onInitialize), onCreated, cacheRenderers, activateCachedRenderers);

    /// <summary>For views that need no number.</summary>
    public static IEnumerator UpdateUiList<R, T>(
        Func<SceneObject, R> template, SceneObject trParent, IEnumerable<T> datas, List<R> renderers, int renderersPerFrame,
        Action<R, T> onInitialize, Action<R>? onCreated = null, bool cacheRenderers = false, bool activateCachedRenderers = false)
        where R : Component => UpdateUiList(
        template, trParent, datas, renderers, renderersPerFrame, Unnumbered(onInitialize), onCreated, cacheRenderers,
        activateCachedRenderers);

    /// <summary>For a view that needs no number.</summary>
    public static void AddToList<R, T>(
        Func<SceneObject, R> template, T item, SceneObject trParent, List<R> renderers, int index, Action<R, T> onInitialize,
        Action<R>? onCreated = null, bool activateCachedRenderers = true) where R : Component =>
        AddToList(template, item, trParent, renderers, index, Unnumbered(onInitialize), onCreated, activateCachedRenderers);

    /// <param name="activeRenderers">How many stay.</param>
    public static void ClearList<R>(List<R> renderers, bool cacheRenderers, int activeRenderers) where R : Component
    {
        for (var i = renderers.Count - 1; i >= activeRenderers; i--)
        {
            if (cacheRenderers)
            {
                renderers[i].Object.ActiveSelf = false;
                continue;
            }
            renderers[i].Object.Destroy();
            renderers.RemoveAt(i);
        }
    }

    /// <summary>They count no more at once, though they go only at the end of the frame.</summary>
    public static void DestroyChildren(this SceneObject container)
    {
        foreach (var child in container.Children.Reverse().ToList())
        {
            child.Destroy();
            child.MoveTo(null);
        }
    }

    /// <summary>Lets something grow or shrink. A second call takes over from the first, which then never tells of its end.</summary>
    /// <param name="transparency">The element's alpha at the end, if it is to fade as well.</param>
    public static void FadeScaling(this Component component, float target, float time, Action? end = null, float? transparency = null)
    {
        if (ActiveRoutines.TryGetValue(component, out var running)) running.Cancel();
        var scale = component.Transform.LocalScale;
        var (start, element) = ((scale.X + scale.Y + scale.Z) / 3, component.Object.Find<Element>());
        var alpha = element?.Alpha ?? 0;
        var tween = component.World.System<Tweens>().Start(component, time, Step).Ease(target < start ? Easing.InSine : Easing.OutCubic);
        if (end is not null) tween.OnDone(end);
        ActiveRoutines.AddOrUpdate(component, tween);

        void Step(float share)
        {
            component.Transform.LocalScale = new Vector3(float.Lerp(start, target, share));
            if (transparency is { } last && element is not null) element.Alpha = float.Lerp(alpha, last, share);
        }
    }

    private static Action<R, T, int> Unnumbered<R, T>(Action<R, T> onInitialize) => (view, item, _) => onInitialize(view, item);
}
