using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>A cutscene has ended.</summary>
public sealed class CutsceneFinishedMessage(object sender, string cutsceneId) : MessageBase(sender)
{
    public string CutsceneId => cutsceneId;
}
