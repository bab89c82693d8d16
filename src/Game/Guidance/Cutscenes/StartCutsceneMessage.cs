using System.Numerics;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>A cutscene is to be played as soon as nothing is in its way.</summary>
public sealed class StartCutsceneMessage(
    string cutsceneId, Vector3 position, object sender, IReadOnlyList<CutsceneActorReference>? actors = null)
    : CutsceneMessage(cutsceneId, position, sender, actors);
