using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Debug.Pages.Testing;

/// <summary>Shows where rays hit the objects that have a component of one class.</summary>
internal sealed class ColliderBoxes<T> where T : Component
{
    private readonly List<SceneObject> boxes = [];

    public bool Shown => boxes.Count > 0;

    /// <summary>Takes away exactly what it has shown the last time.</summary>
    public void Toggle()
    {
        if (boxes.Count == 0)
        {
            foreach (var collider in World.Current.FindAll<T>().SelectMany(static found => found.Object.FindAllBelow<BoxCollider>()).Distinct().ToList())
            {
                var box = collider.Object.Create("CollisionVisualizer");
                box.Add(new CollisionVisualizer(collider));
                boxes.Add(box);
            }
            return;
        }
        foreach (var box in boxes)
            if (box.Exists()) box.Destroy();
        boxes.Clear();
    }
}
