using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>Marks where an actor from the park stands in a cutscene, and plays his part if there is none.</summary>
public sealed class CutscenePlaceHolder : Component
{
    public CutsceneActor ActorType { get; set; }
}
