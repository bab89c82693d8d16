using System.ComponentModel;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Hospital;

/// <summary>Counts the patients to which something happens, of one species or of all.</summary>
public abstract class PatientCondition : StatisticChangedCondition
{
    [ExcelField("Tiere", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? AnimalId { get; set; }

    /// <summary>What happens, as the keys of the texts call it.</summary>
    protected abstract string Deed { get; }

    protected override string[] CountedFields => [Counters.For(StatisticField, AnimalId)];

    public override string GetTaskText() => Say(
        Key(Given(AnimalId) ? "task_specific_animal" : "task_animal", Deed, "fulfilled_text"), "identifier", NameOf(ProductOf(AnimalId)));

    /// <summary>To a patient, to one who waits in the warehouse, or to those who ask to be taken in.</summary>
    public override void OnClick()
    {
        if (!BaseParkManager.InRehab) OpenPatients();
        else if (OwnThings(GameEntityTypeZaz.ANIMALS).FirstOrDefault(IsSought) is { } patient) Focus(patient);
        else if (Warehouse.GetProducts().FirstOrDefault(IsSought) is { } taken) OpenWarehouse(taken.ProductId);
        else OpenPatients();
    }

    private bool IsSought(IUserProduct stack) => stack is { Count: > 0, Info: AnimalUserProductInfo { IsRehab: true } }
        && (!Given(AnimalId) || stack.ProductTemplate == ProductOf(AnimalId));

    private bool IsSought(GameEntity patient) => !Given(AnimalId) || patient.GetModule<AnimalDataProvider>()?.TemplateName == AnimalId;
}
