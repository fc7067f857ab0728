#pragma once

#include <span>
#include <string>

#include "engine/events/event.h"
#include "support/utils/collections/pool.h"
#include "support/utils/sockets/buffer_pool.h"

namespace game {
class ISimpleLogger;
}

// The records and contracts of a reliable datagram socket, for a network layer to implement.
namespace game::support {

struct IpEndPoint {
    std::string Address;
    uint16_t Port = 0;

    bool operator==(const IpEndPoint&) const = default;
};

// A packet that waits to be sent.
struct PacketInfo final : IPoolable {
    uint8_t OrderId = 0;
    IpEndPoint EndPoint;
    int Offset = 0;  // of the payload in the buffer
    int Length = 0;
    ByteArray Buffer;
    bool ReturnAfterSend = false;  // the buffer goes back to its pool
    bool Locked = false;

    // The other fields are overwritten at the next use.
    void Reset() override {
        OrderId = 0;
        ReturnAfterSend = Locked = false;
    }
};

// A received packet.
struct PacketInfoExt {
    IpEndPoint EndPoint;
    std::span<const uint8_t> Data;
    uint8_t OrderId = 0;
};

class IReliableSock {
public:
    engine::Event<const PacketInfoExt&> OnPacketReceived;
    engine::Event<const IpEndPoint&> OnConnected;
    engine::Event<const IpEndPoint&> OnReliablePacketTimeout;
    engine::Event<const IpEndPoint&> OnDisconnected;

    virtual ~IReliableSock() = default;
    virtual void Connect(const IpEndPoint& endPoint) = 0;
    virtual void AddEventCallbacks(std::function<void(const PacketInfoExt&)> onReceive,
                                   std::function<void(const IpEndPoint&)> onConnect,
                                   std::function<void(const IpEndPoint&, std::string_view reason)> onDisconnect) = 0;
    virtual void Listen(int port) = 0;
    // Does one step of the work. Must be called by the socket's owner.
    virtual void Tick() = 0;
    // Sends to the connected peer, or to a given one.
    virtual void Send(ByteArray buffer, int offset, int length, bool reliable, bool orderControl,
                      bool returnAfterSend) = 0;
    virtual void Send(const IpEndPoint& endPoint, ByteArray buffer, int offset, int length, bool reliable,
                      bool orderControl, bool returnAfterSend) = 0;
    virtual void ReceiveDataImmediately() = 0;
    virtual void Disconnect(const IpEndPoint& endPoint) = 0;
    virtual void Close() = 0;
    virtual void ReturnBufferToPool(ByteArray buffer) = 0;
    virtual int TicksFromLastPacketReceived() const = 0;
};

class ISocketFactory {
public:
    using Socket = std::unique_ptr<IReliableSock>;

    virtual ~ISocketFactory() = default;
    virtual Socket GetReliableSockWithBareSocket(BufferPoolBase& bufferPool, ISimpleLogger* logger) = 0;
    virtual Socket GetReliableSockWithThreadSocket(BufferPoolBase& bufferPool, ISimpleLogger* logger) = 0;
    virtual Socket GetReliableSockWithNonBlockedSocket(BufferPoolBase& bufferPool, ISimpleLogger* logger) = 0;
};

}  // namespace game::support
