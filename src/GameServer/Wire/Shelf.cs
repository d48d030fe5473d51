using Microsoft.AspNetCore.Http;

namespace Zestova.GameServer.Wire;

/// <summary>
/// Forms that are still coming in and replies that nobody has read yet lie in memory, and nobody knows whose they are. Where they become too much,
/// whoever has been at it longest loses his connection: a game needs but a moment, and asks again.
/// </summary>
internal sealed class Shelf
{
    private const long MostBytes = 32 * 1024 * 1024;

    // In the order in which they came.
    private readonly List<Parcel> parcels = [];

    public Parcel Lay(HttpContext context)
    {
        var parcel = new Parcel(this, context);
        lock (parcels) parcels.Add(parcel);
        return parcel;
    }

    public sealed class Parcel(Shelf shelf, HttpContext context) : IDisposable
    {
        private long bytes;

        public void Weigh(long now)
        {
            lock (shelf.parcels)
            {
                bytes = now;
                while (shelf.parcels.Sum(static parcel => parcel.bytes) > MostBytes)
                {
                    shelf.parcels[0].Drop();
                    shelf.parcels.RemoveAt(0);
                }
            }
        }

        public void Dispose()
        {
            lock (shelf.parcels) shelf.parcels.Remove(this);
        }

        private void Drop() => context.Abort();
    }
}
