using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Buildings.Travel;

namespace Halvorn.Fennic.Features.Buildings.Houses;

/// <summary>Lets the player go from the terrarium, the aquarium or the night house to the park inside, and to his other parks.</summary>
public class TerraBuildingModule(BuildingDataProvider building, IMessageBus bus) : ParkTravelModule(building, bus), ISpecialParkTypeModule;
