using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>Lets the pointer reach figures on the paths, past everybody else who walks there.</summary>
internal static class MinigameTarget
{
    /// <summary>The only layer that the tools of the little games touch.</summary>
    public const string Layer = "MiniGames";

    /// <summary>As wide as a cell and a little taller than a visitor: small animals are quick.</summary>
    private static readonly Bounds Reach = new(new(-0.6f, 0, -0.6f), new(0.6f, 1.3f, 0.6f));

    /// <param name="above">How far above the figure it is touched as well.</param>
    public static void MakeTouchable(GameEntity entity, string layer = Layer, float above = 0)
    {
        if (FigureOf(entity) is not { } figure) return;
        figure.Add(new BoxCollider { Box = Reach with { High = Reach.High + new Vector3(0, above, 0) } });
        figure.SetLayer(Layers.Number(layer));
    }

    /// <summary>Takes a figure out of a friend's park. Such a park tells nobody who leaves it, and the figure would stand there for good.</summary>
    public static void TakeAway(GameEntity entity, IMessageBus bus)
    {
        bus.Publish(new EntitiesRemovedMessage(entity, [entity]));
        entity.EntityManager?.RemoveEntity(entity);
    }

    /// <summary>None as long as nothing is seen of it.</summary>
    public static SceneObject? FigureOf(GameEntity entity) =>
        entity.Renderer is MeshRenderModule { TemplateInstance: var figure } && figure.Exists() ? figure : null;

    public static void MakeUntouchable(GameEntity entity)
    {
        foreach (var collider in FigureOf(entity)?.FindAllBelow<BoxCollider>().ToList() ?? [])
            if (collider.Box.Low == Reach.Low) collider.Destroy();
    }
}
