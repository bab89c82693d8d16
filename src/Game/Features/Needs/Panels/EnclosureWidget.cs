using System.Numerics;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>The base of the panels for what all animals of an enclosure need together. Its bar counts those that have got it.</summary>
public abstract class EnclosureWidget : NeedWidget
{
    protected override IEnumerable<AnimalDataProvider> Animals =>
        Enclosure?.Owner?.GetModule<EnclosureContainerModule>()?.GetContainedModules<AnimalDataProvider>() ?? [];

    public override int GetProgress() => Animals.Count(animal => !animal.Data.ActiveNeeds.GetValueOrDefault(NeedType));

    public void FinishButtonClicked() => FinishAfterDelay(FinishDelay / 2, playEffects: true);

    protected override void OnShown()
    {
        base.OnShown();
        Progress.UpdateCurrentAndMaxAmount(GetProgress(), Animals.Count());
        (XpLabel.MaxAmount, XpLabel.CurrentAmount) = (GetXpGainSum(), GetXpGain(Animals.First()) * GetProgress());
    }

    protected override void Focus() => FocusOn(FocusCell(), Enclosure!.Owner);

    protected override void ProgressNeed(Vector3 worldPosition, AnimalDataProvider? animal)
    {
        var xp = GetXpGain(animal ?? Animals.FirstOrDefault());
        Progress.CurrentAmount++;
        // Bonuses are rounded, so the shares need not add up to the whole.
        XpLabel.CurrentAmount = Progress.CurrentAmount >= Progress.MaxAmount ? XpLabel.MaxAmount : XpLabel.CurrentAmount + xp;
        Collect(worldPosition, xp);
    }
}
