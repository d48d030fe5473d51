using System.Net;
using Microsoft.AspNetCore.Http;

namespace Zestova.GameServer.Wire;

/// <summary>
/// Counts the memory taken by forms that are still coming in and by replies that are still going out.
/// When it is too much, one connection is closed: of the address and operation that take most, the one that has stood still longest.
/// So strangers who send saves without end can't drive out a player's save or login; a game that is closed asks again.
/// </summary>
internal sealed class Shelf
{
    private const long MostBytes = 32 * 1024 * 1024;

    // The connection that has stood still longest comes first.
    private readonly List<Parcel> parcels = [];
    private long bytes;

    public Parcel Lay(HttpContext context, IPAddress sender)
    {
        var parcel = new Parcel(this, context, sender);
        lock (parcels) parcels.Add(parcel);
        return parcel;
    }

    private void MakeRoom()
    {
        var most = parcels.GroupBy(static parcel => (parcel.Sender, parcel.Path)).Select(static own => own.ToList()).MaxBy(Weight)!;
        // Whatever weighs less than half of the average is a small request: to end it would free nothing.
        var least = Weight(most) / most.Count / 2;
        most.Find(parcel => parcel.Bytes >= least)!.Drop();

        static long Weight(List<Parcel> own) => own.Sum(static parcel => parcel.Bytes);
    }

    public sealed class Parcel(Shelf shelf, HttpContext context, IPAddress sender) : IDisposable
    {
        private bool isGone;

        public IPAddress Sender => sender;

        public PathString Path { get; } = context.Request.Path;

        public long Bytes { get; private set; }

        /// <summary>Notes how many bytes lie here now. A connection that has moved on goes to the end of the list.</summary>
        public void Weigh(long now, bool hasMoved)
        {
            lock (shelf.parcels)
            {
                if (isGone) return;
                shelf.bytes += now - Bytes;
                Bytes = now;
                if (hasMoved)
                {
                    shelf.parcels.Remove(this);
                    shelf.parcels.Add(this);
                }
                while (shelf.bytes > MostBytes) shelf.MakeRoom();
            }
        }

        public void Drop()
        {
            Dispose();
            context.Abort();
        }

        public void Dispose()
        {
            lock (shelf.parcels)
            {
                if (isGone) return;
                isGone = true;
                shelf.parcels.Remove(this);
                shelf.bytes -= Bytes;
            }
        }
    }
}
