using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Tells the player who shares an enclosure.</summary>
public static class RoomMatesExtensions
{
    extension(RoomMates mates)
    {
        /// <summary>How many there are and could be, and if the enclosure is still small, how many it could become.</summary>
        public string InWords => Loca.Get(
            mates.Possible < mates.Most ? "animal_count_info" : "animal_count_info_full",
            "current", $"{mates.Current}", "space", $"{mates.Possible}", "max", $"{mates.Most}");
    }
}
