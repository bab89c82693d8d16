using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Breeding;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Some breedings are over, and the player has not seen yet what came of them.</summary>
public sealed class BreedingNewsWidget : NewsWidget
{
    private List<VOBreedingSlot> finished = [];

    [Operation]
    public void FinishBreeding()
    {
        foreach (var slot in finished) IBreedingManager.Current?.FinishBreeding(slot, goToMenu: false);
        finished = [];
        Show(false);
    }

    protected override bool HasNews()
    {
        finished = [.. IBreedingManager.Current?.BreedingSlots.Where(static slot => slot.CurrentBreeding is { IsOver: true }) ?? []];
        return finished.Count > 0;
    }
}
