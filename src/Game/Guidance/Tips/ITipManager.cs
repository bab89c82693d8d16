namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Knows the tips, and shows those that a <see cref="ShowTipMessage"/> asks for one after another.</summary>
public interface ITipManager
{
    IReadOnlyList<ITip> GetTips();

    /// <summary>Its popup is gone, and the next one may come.</summary>
    void TipRead(ITip tip);

    /// <returns>None if there is no such tip.</returns>
    ITip? GetTip(string id);
}
