#include "engine/net/Http.h"

#include <arpa/inet.h>
#include <curl/curl.h>

#include "engine/core/Log.h"
#include "engine/core/MainQueue.h"
#include "engine/net/Network.h"

namespace engine {

struct Http::Request
{
    CURL* connection = curl_easy_init();
    Done done;
    std::string text;
    size_t limit;

    Request(Done done, size_t limit) : done(std::move(done)), limit(limit) {}
    ~Request() { curl_easy_cleanup(connection); }

    // Anything but the full count ends the transfer.
    static size_t take(const char* bytes, size_t, size_t count, void* self)
    {
        Request& request = *static_cast<Request*>(self);
        if (request.text.size() + count > request.limit)
            return 0;
        request.text.append(bytes, count);
        return count;
    }
};

namespace {

std::string part(CURLU& address, CURLUPart which)
{
    char* text = nullptr;
    if (curl_url_get(&address, which, &text, 0) != CURLUE_OK)
        return {};
    std::string result = text;
    curl_free(text);
    return result;
}

bool isThisDevice(const std::string& host)
{
    in_addr number;
    if (inet_pton(AF_INET, host.c_str(), &number) == 1)
        return ntohl(number.s_addr) >> 24 == 127;
    return host == "localhost" || host == "[::1]";
}

bool isAllowed(const std::string& text)
{
    const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> address(curl_url(), curl_url_cleanup);
    if (curl_url_set(address.get(), CURLUPART_URL, text.c_str(), 0) != CURLUE_OK)
        return false;
    const std::string scheme = part(*address, CURLUPART_SCHEME);
    return scheme == "https" || (scheme == "http" && isThisDevice(part(*address, CURLUPART_HOST)));
}

} // namespace

Http& Http::get()
{
    static Http http;
    return http;
}

Http::Http()
{
    curl_global_init(CURL_GLOBAL_DEFAULT);
    connections = curl_multi_init();
}

Http::~Http()
{
    for (const auto& request : requests)
        curl_multi_remove_handle(connections, request->connection);
    requests.clear();
    curl_multi_cleanup(connections);
}

void Http::read(const std::string& address, Done done, float seconds, size_t bytes)
{
    const bool allowed = isAllowed(address);
    if (!allowed)
        log::warning("Not read, since only https is safe: " + address);
    if (!allowed || !Network::isReachable()) {
        MainQueue::get().post([done = std::move(done)] { done({}); });
        return;
    }

    auto request = std::make_unique<Request>(std::move(done), bytes);
    CURL* connection = request->connection;
    curl_easy_setopt(connection, CURLOPT_URL, address.c_str());
    curl_easy_setopt(connection, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(connection, CURLOPT_MAXREDIRS, 5L);
    curl_easy_setopt(connection, CURLOPT_REDIR_PROTOCOLS_STR, "https");
    curl_easy_setopt(connection, CURLOPT_FAILONERROR, 1L);
    curl_easy_setopt(connection, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(connection, CURLOPT_TIMEOUT_MS, long(seconds * 1000));
    curl_easy_setopt(connection, CURLOPT_NOPROXY, "localhost,127.0.0.0/8,::1");
    curl_easy_setopt(connection, CURLOPT_WRITEFUNCTION, &Request::take);
    curl_easy_setopt(connection, CURLOPT_WRITEDATA, request.get());
    curl_multi_add_handle(connections, connection);
    requests.push_back(std::move(request));
}

void Http::step()
{
    if (requests.empty())
        return;
    int left = 0;
    curl_multi_perform(connections, &left);
    while (const CURLMsg* message = curl_multi_info_read(connections, &left)) {
        const auto place = std::find_if(requests.begin(), requests.end(), [&](const auto& request) {
            return request->connection == message->easy_handle;
        });
        std::optional<std::string> text;
        if (message->data.result == CURLE_OK)
            text = std::move((*place)->text);
        MainQueue::get().post([done = std::move((*place)->done), text = std::move(text)] { done(text); });
        curl_multi_remove_handle(connections, message->easy_handle);
        requests.erase(place);
    }
}

} // namespace engine
