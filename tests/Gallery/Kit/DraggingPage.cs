/*
 * Adds three animals to the kit page that react when a treat is dropped on them. Each gets a
 * collider and an Eater, which looks at the item being dragged and plays the animal's eating clip.
 */
using Halvorn.Engine.Animation;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Gallery.Kit;

/// <summary>Things that can be dragged to animals, and into a basket.</summary>
public sealed class DraggingPage() : KitPage("Dragging")
{
    private static readonly string[] Animals = ["animal_lion", "animal_elephant", "animal_penguin"];

    public override void Open(Host host, SceneObject root)
    {
        // Comes first, since it adds the DragDropManager to the root and sets up the services.
        base.Open(host, root);
        // As many columns as animals, so they stand in one row.
        var sheet = new FigureSheet(root, Animals.Length, Animals.Length, new(1.6f, 2.4f));
        foreach (var id in Animals)
        {
            var animator = sheet.Add(id, id);
            animator.Object.Add(new BoxCollider { Box = new Bounds(new(-0.5f, 0, -0.5f), new(0.5f, 1, 0.5f)) });
            animator.Object.Add(new Eater(animator, FigureSheet.Figures.RepertoireOf(id)["eat"]));
        }
    }

    /// <summary>Takes whatever is food.</summary>
    private sealed class Eater(Animator animator, Clip eat) : Component, ISceneDropHandler
    {
        /// <summary>
        /// Anything but a treat fails the pattern, null included; so does a treat such as medicine.
        /// </summary>
        public bool MayDrop(Gesture pointer) => DragDropManager.ItemBeingDragged is Treat { Icon: "food" or "water" };

        public bool OnDrop(Gesture pointer)
        {
            // Checks again, so that a refused item returns false and plays nothing.
            if (!MayDrop(pointer)) return false;
            animator.Play(eat);
            return true;
        }

        public void OnDragOver(Gesture pointer) { }
        public void OnDragOut(Gesture pointer) { }
    }
}
