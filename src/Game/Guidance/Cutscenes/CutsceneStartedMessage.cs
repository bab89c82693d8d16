using System.Numerics;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>A cutscene has begun.</summary>
public sealed class CutsceneStartedMessage(
    string cutsceneId, Vector3 position, object sender, IReadOnlyList<CutsceneActorReference>? actors)
    : CutsceneMessage(cutsceneId, position, sender, actors);
