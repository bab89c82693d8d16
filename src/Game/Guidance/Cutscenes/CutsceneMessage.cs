using System.Numerics;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>Says which cutscene is meant, where it plays and who takes part.</summary>
public abstract class CutsceneMessage(string cutsceneId, Vector3 position, object sender, IReadOnlyList<CutsceneActorReference>? actors)
    : MessageBase(sender)
{
    /// <summary>The name of its file in "cutscenes".</summary>
    public string CutsceneId => cutsceneId;

    public Vector3 Position => position;
    public IReadOnlyList<CutsceneActorReference>? Actors => actors;
}
