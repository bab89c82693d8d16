/*
 * Stands five models side by side before one fixed camera. Each is built from its recipe and bent
 * into a pose once, when the page opens.
 */
using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Gallery;

/// <summary>A few models in the light of the day.</summary>
public sealed class ModelsPage : IPage
{
    public void Open(Host host, SceneObject root)
    {
        var camera = root.Create("Camera").Add<CameraView>();
        camera.Transform.Position = new Vector3(0, 6, -10);
        camera.Transform.LookAt(new Vector3(0, 0.5f, 0));
        (ClayModel Recipe, Pose Pose)[] models =
        [
            (Mammals.Lion.Recipe(), Mammals.Lion.Walking()), (Mammals.Zebra.Recipe(), Pose.Rest), (Trees.Oak(), Pose.Rest),
            (Buildings.TicketOffice(), Pose.Rest), (People.Visitors[0].Recipe(), Person.Waving),
        ];
        for (var i = 0; i < models.Length; i++)
        {
            var model = root.Create(models[i].Recipe.Name).Add<ModelRenderer>();
            model.Mesh = models[i].Recipe.Build();
            // Works from the bones of the mesh just built, so Mesh has to be set first.
            model.Bones = models[i].Pose.Apply(model.Mesh.Bones);
            // Two units apart around x = 0: the five stand at -4, -2, 0, 2 and 4. Another model
            // needs another offset to keep the row centred.
            model.Transform.Position = new Vector3(i * 2 - 4, 0, 0);
            model.Transform.Yaw = 200;
        }
    }
}
