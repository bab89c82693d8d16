using System.Numerics;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>A cutscene has come to its end.</summary>
public sealed class CutsceneFinishedMessage(
    string cutsceneId, Vector3 position, object sender, IReadOnlyList<CutsceneActorReference>? actors)
    : CutsceneMessage(cutsceneId, position, sender, actors);
