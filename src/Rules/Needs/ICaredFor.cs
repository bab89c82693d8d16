using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Rules.Needs;

/// <summary>Has needs that fall due: an enclosure for all who live in it, or a patient of the Animal Hospital by itself.</summary>
public interface ICaredFor : IStop
{
    bool HasNeed(string need);

    /// <summary>It has been seen to, and is due again after these seconds.</summary>
    void ResetNeed(string need, int seconds);
}
