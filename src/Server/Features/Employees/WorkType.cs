/*
 * Names the kinds of work, with the rehab needs kept apart from the ordinary ones.
 */
namespace Halvorn.Fennic.Server.Features.Employees;

internal enum WorkType
{
    Waste, Wastebin, Water, SatisfyNeedFood, SatisfyNeedCare, SatisfyNeedPlay, SatisfyNeedPlay_rehab, SatisfyNeedDrug_rehab,
    SatisfyNeedHeal_rehab, SatisfyNeedPet_rehab, SatisfyNeedFood_rehab, SatisfyNeedCare_rehab, Unknown,
}
