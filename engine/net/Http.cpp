#include "engine/net/Http.h"

#include <arpa/inet.h>
#include <curl/curl.h>
#include <openssl/ssl.h>

#include "engine/core/Log.h"
#include "engine/core/MainQueue.h"
#include "engine/net/Network.h"

namespace engine {

struct Http::Request
{
    CURL* connection = curl_easy_init();
    Done done;
    std::string text;
    size_t limit = 0;
    // The one that was asked for, in place of the text.
    std::string header;

    explicit Request(Done done) : done(std::move(done)) {}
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

    std::optional<std::string> answer() const
    {
        if (header.empty())
            return text;
        curl_header* found = nullptr;
        if (curl_easy_header(connection, header.c_str(), 0, CURLH_HEADER, -1, &found) != CURLHE_OK)
            return std::nullopt;
        return found->value;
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

// By a clock that is years off every certificate is out of date, and with such a clock somebody asks for the
// right one. All else about the certificate still counts.
CURLcode ignoreAge(CURL*, void* context, void*)
{
    X509_VERIFY_PARAM* const rules = SSL_CTX_get0_param(static_cast<SSL_CTX*>(context));
    return X509_VERIFY_PARAM_set_flags(rules, X509_V_FLAG_NO_CHECK_TIME) ? CURLE_OK
                                                                         : CURLE_ABORTED_BY_CALLBACK;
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
    // Not all questions are content with the same certificate, so none shares another's connection.
    curl_multi_setopt(connections, CURLMOPT_PIPELINING, CURLPIPE_NOTHING);
}

Http::~Http()
{
    for (const auto& request : requests)
        curl_multi_remove_handle(connections, request->connection);
    requests.clear();
    curl_multi_cleanup(connections);
}

std::unique_ptr<Http::Request> Http::prepare(const std::string& address, Done done, float seconds)
{
    const bool allowed = isAllowed(address);
    if (!allowed)
        log::warning("Not read, since only https is safe: " + address);
    if (!allowed || !Network::isReachable()) {
        MainQueue::get().post([done = std::move(done)] { done({}); });
        return nullptr;
    }

    auto request = std::make_unique<Request>(std::move(done));
    CURL* connection = request->connection;
    curl_easy_setopt(connection, CURLOPT_URL, address.c_str());
    curl_easy_setopt(connection, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(connection, CURLOPT_TIMEOUT_MS, long(seconds * 1000));
    // A name server may stay silent for longer than that. The library's thread then waits for it alone, with
    // nothing of the game's in its hands.
    curl_easy_setopt(connection, CURLOPT_QUICK_EXIT, 1L);
    curl_easy_setopt(connection, CURLOPT_NOPROXY, "localhost,127.0.0.0/8,::1");
    curl_easy_setopt(connection, CURLOPT_WRITEFUNCTION, &Request::take);
    curl_easy_setopt(connection, CURLOPT_WRITEDATA, request.get());
    return request;
}

void Http::start(std::unique_ptr<Request> request)
{
    curl_multi_add_handle(connections, request->connection);
    requests.push_back(std::move(request));
}

void Http::read(const std::string& address, Done done, float seconds, size_t bytes)
{
    auto request = prepare(address, std::move(done), seconds);
    if (!request)
        return;
    request->limit = bytes;
    curl_easy_setopt(request->connection, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(request->connection, CURLOPT_MAXREDIRS, 5L);
    curl_easy_setopt(request->connection, CURLOPT_REDIR_PROTOCOLS_STR, "https");
    curl_easy_setopt(request->connection, CURLOPT_FAILONERROR, 1L);
    start(std::move(request));
}

void Http::readHeader(const std::string& address, const std::string& name, Done done, float seconds)
{
    auto request = prepare(address, std::move(done), seconds);
    if (!request)
        return;
    request->header = name;
    curl_easy_setopt(request->connection, CURLOPT_NOBODY, 1L);
    curl_easy_setopt(request->connection, CURLOPT_SSL_CTX_FUNCTION, &ignoreAge);
    // A later page has to look at the age itself: it gets neither this connection nor what was agreed there.
    curl_easy_setopt(request->connection, CURLOPT_FORBID_REUSE, 1L);
    curl_easy_setopt(request->connection, CURLOPT_SSL_SESSIONID_CACHE, 0L);
    start(std::move(request));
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
            text = (*place)->answer();
        MainQueue::get().post([done = std::move((*place)->done), text = std::move(text)] { done(text); });
        curl_multi_remove_handle(connections, message->easy_handle);
        requests.erase(place);
    }
}

} // namespace engine
