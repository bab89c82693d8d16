namespace Halvorn.Fennic.Features.Needs;

/// <summary>What animals need. The later ones are those of patients in the Animal Hospital.</summary>
public enum NeedType
{
    Play = 0,
    Food = 1,
    Care = 2,
    Pet_Rehab = 3,
    Play_Rehab = 4,
    Food_Rehab = 5,
    Drug_Rehab = 6,
    Heal_Rehab = 7,
    Care_Rehab = 8,
}
