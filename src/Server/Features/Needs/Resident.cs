using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Needs;

/// <summary>An animal in its enclosure, at the moment of a deed. Only a patient has needs that are its own.</summary>
internal sealed class Resident(
    Player player, Park park, Animal animal, string enclosureType, IReadOnlyList<CareNeed> needs, Patients patients) : ICaredAnimal
{
    public string Id => animal.Id;
    public string Species => animal.TemplateId;
    public string EnclosureType => enclosureType;
    public bool IsHealed => animal.IsHealed;
    public IEnumerable<CareNeed> Needs => needs;

    private Animal ToChange => park.One<Animal>(Id)!;

    public bool HasNeed(string need) => animal.Needs.TryGetValue(need, out var due) && due < player.Now;

    public void ResetNeed(string need, int seconds)
    {
        ToChange.Needs[need] = player.Now.AddSeconds(seconds);
        patients.Treat(player, animal, need);
    }

    /// <summary>One of its needs is met. Refuses unless it has that.</summary>
    /// <param name="need">Such as "pet_rehab".</param>
    /// <param name="heals">False if it was only bought off.</param>
    public void Meet(string need, bool heals = true)
    {
        if (!animal.Needs.TryGetValue(need, out var due) || !player.HasCome(due)) throw new Refusal($"\"{Id}\" doesn't wait for {need}.");
        if (heals) ResetNeed(need, this.NeedOf(need).Duration);
        else ToChange.Needs[need] = player.Now.AddSeconds(this.NeedOf(need).Duration);
    }
}
