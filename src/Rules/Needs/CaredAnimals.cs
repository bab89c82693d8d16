namespace Halvorn.Fennic.Rules.Needs;

/// <summary>What is asked about an animal that is cared for.</summary>
public static class CaredAnimals
{
    extension(ICaredAnimal animal)
    {
        /// <summary>A need that its species lacks brings nothing and costs nothing.</summary>
        public CareNeed NeedOf(string type) => animal.Needs.FirstOrDefault(need => need.Type == type) ?? new(type, 0, 0);

        /// <summary>What is made for the Animal Hospital suits all.</summary>
        /// <param name="objectType">The type of enclosure that an object is made for.</param>
        public bool MayUse(string objectType) => objectType == "rehab" || objectType == animal.EnclosureType;

        /// <param name="toy">The template of an object.</param>
        public bool PlaysWith(string toy) => animal.NeedOf("play").AsksFor(toy) || animal.NeedOf("play_rehab").AsksFor(toy);
    }
}
